import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'キャンセル',
  confirm: '決定',
  ok: 'OK',
  done: '完了',
  close: '閉じる',
  error: 'うまくいきませんでした',
  loading: 'お待ちください…',
  today: '今日',
  edit: '編集',
  search: '検索',
  clear: '消去',
  next: '次へ',
  skip: 'スキップ',
  continue: '続ける',
  'languageRestart.title': 'Nolloを再起動しますか？',
  'languageRestart.description': 'この言語は読む向きが逆です。再起動して、ページの向きを変えます。',
  'languageRestart.confirm': '再起動',
  'languageRestart.manualRestart': 'アプリを閉じて、もう一度開いてください。',
};
