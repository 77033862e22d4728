import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': '新しいバージョンがあります',
  'inAppUpdate.updateMessage': '1分ほどで終わります。日記はそのまま残ります。',
  'inAppUpdate.updateNow': 'アップデート',
  'inAppUpdate.later': 'あとで',
  'inAppUpdate.continueAnyway': 'このまま続ける',
  'tabs.room': '部屋',
  'tabs.journals': '日記帳',
  'tabs.folders': 'フォルダ',
  'tabs.thanks': 'ありがとう',
  'tabs.write': '日記を書く',
  'tabs.stickers': 'シール',
  'tabs.aboutMe': 'わたしのこと',
  'tabs.settings': '設定',
  'openElsewhere.title': '別のタブで開いています',
  'openElsewhere.body': '日記帳は一度に1つのタブでしか開けません。そちらで書いた内容は残ります。',
  'openElsewhere.action': 'ここで開く',
  'launchFailed.title': '日記帳を開けませんでした',
  'launchFailed.body':
    '書いた内容は残っています。空き容量がないときは、少し空けてからもう一度お試しください。',
  'launchFailed.action': 'もう一度試す',
  'pageFailed.title': 'このページを表示できませんでした',
  'pageFailed.body': '書いた内容は残っています。',
  'pageFailed.action': '戻る',
  'drawer.open': 'メニュー',
  'drawer.close': 'メニューを閉じる',
  'drawer.share': 'Nolloを共有',
  'drawer.pictures': 'Nolloの写真',
  'drawer.videos': 'Nolloの動画',
  'drawer.contact': 'お問い合わせ',
};
