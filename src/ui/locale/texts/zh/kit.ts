import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: '取消',
  confirm: '确定',
  ok: '好',
  done: '完成',
  close: '关闭',
  error: '没有成功',
  loading: '稍等一下……',
  today: '今天',
  edit: '编辑',
  search: '搜索',
  clear: '清除',
  next: '下一步',
  skip: '跳过',
  continue: '继续',
  'languageRestart.title': '要重启 Nollo 吗？',
  'languageRestart.description': '这种语言的阅读方向相反。重启后，页面会换个方向。',
  'languageRestart.confirm': '重启',
  'languageRestart.manualRestart': '关闭应用再打开，就完成了。',
};
