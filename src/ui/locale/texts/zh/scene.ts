import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': '灯',
  'room.menu.open': '菜单',
  'room.menu.decorate': '布置',
  'room.menu.close': '关闭',
  'room.edit.flip': '翻转',
  'room.edit.clothes': 'Nollo 的衣服',
  'room.edit.putAway': '收起来',
  'room.edit.revertAsk': '重置房间？',
  'room.edit.revertAskOutfit': '重置装扮？',
  'room.edit.revertAskBody': '一切会回到开始布置之前的样子。',
  'room.edit.roofs': '屋顶',
  'room.storage.new': '收纳箱里的新东西',
  'room.storage.more': '显示更多',
  'room.storage.less': '收起',
  'room.sell.sold': '“%{name}”卖掉了',
  'room.sell.nothing': '这里没有可以卖的',
  'room.sell.refused': '无法退回：%{name}',
  'room.homes.intro': '每个房间都可以随心布置，Nollo 会跟你一起搬过去。',
  'room.homes.menu': '重命名或删除',
};
