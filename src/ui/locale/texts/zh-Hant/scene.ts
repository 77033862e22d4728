import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': '燈',
  'room.menu.open': '選單',
  'room.menu.decorate': '布置',
  'room.menu.close': '關閉',
  'room.edit.flip': '翻轉',
  'room.edit.clothes': 'Nollo 的衣服',
  'room.edit.putAway': '收起來',
  'room.edit.revertAsk': '重設房間？',
  'room.edit.revertAskOutfit': '重設穿搭？',
  'room.edit.revertAskBody': '一切會回到開始布置之前的樣子。',
  'room.edit.roofs': '屋頂',
  'room.storage.new': '收納箱裡的新東西',
  'room.storage.more': '顯示更多',
  'room.storage.less': '收起',
  'room.sell.sold': '「%{name}」賣掉了',
  'room.sell.nothing': '這裡沒有可以賣的',
  'room.sell.refused': '無法退回：%{name}',
  'room.homes.intro': '每個房間都可以隨心布置，Nollo 會跟你一起搬過去。',
  'room.homes.menu': '重新命名或刪除',
};
