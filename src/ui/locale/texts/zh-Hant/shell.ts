import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': '有新版本了',
  'inAppUpdate.updateMessage': '只要一分鐘，日記都會留在原處。',
  'inAppUpdate.updateNow': '更新',
  'inAppUpdate.later': '稍後再說',
  'inAppUpdate.continueAnyway': '先不更新',
  'tabs.room': '房間',
  'tabs.journals': '日記本',
  'tabs.folders': '資料夾',
  'tabs.thanks': '感謝',
  'tabs.write': '寫日記',
  'tabs.stickers': '貼紙',
  'tabs.aboutMe': '關於我',
  'tabs.settings': '設定',
  'openElsewhere.title': '已在其他分頁開啟',
  'openElsewhere.body': '日記本一次只能在一個分頁裡開啟。你在那邊寫的內容都會保留。',
  'openElsewhere.action': '在這裡開啟',
  'launchFailed.title': '日記本沒能開啟',
  'launchFailed.body': '你寫的內容都還在。如果儲存空間已滿，請先騰出一些，再試一次。',
  'launchFailed.action': '重試',
  'drawer.open': '選單',
  'drawer.close': '關閉選單',
  'drawer.share': '分享 Nollo',
};
