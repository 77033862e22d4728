import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: '取消',
  confirm: '確定',
  ok: '好',
  done: '完成',
  close: '關閉',
  error: '沒有成功',
  loading: '請稍等一下……',
  today: '今天',
  edit: '編輯',
  search: '搜尋',
  clear: '清除',
  next: '下一步',
  skip: '略過',
  continue: '繼續',
  'languageRestart.title': '要重新啟動 Nollo 嗎？',
  'languageRestart.description': '這種語言的閱讀方向相反。重新啟動後，頁面會換個方向。',
  'languageRestart.confirm': '重新啟動',
  'languageRestart.manualRestart': '關閉 App 再打開，就完成了。',
};
