import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': '有新版本了',
  'inAppUpdate.updateMessage': '只要一分钟，日记都会留在原处。',
  'inAppUpdate.updateNow': '更新',
  'inAppUpdate.later': '以后再说',
  'inAppUpdate.continueAnyway': '先不更新',
  'tabs.room': '房间',
  'tabs.journals': '日记本',
  'tabs.folders': '文件夹',
  'tabs.thanks': '感恩',
  'tabs.write': '写日记',
  'tabs.stickers': '贴纸',
  'tabs.aboutMe': '关于我',
  'tabs.settings': '设置',
  'openElsewhere.title': '已在其他标签页打开',
  'openElsewhere.body': '日记本一次只能在一个标签页里打开。你在那边写的内容都会保留。',
  'openElsewhere.action': '在这里打开',
  'launchFailed.title': '日记本没能打开',
  'launchFailed.body': '你写的内容都还在。如果存储空间已满，请先腾出一些，再试一次。',
  'launchFailed.action': '重试',
  'drawer.open': '菜单',
  'drawer.close': '关闭菜单',
  'drawer.share': '分享 Nollo',
};
