import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'ไฟ',
  'room.menu.open': 'เมนู',
  'room.menu.decorate': 'ตกแต่ง',
  'room.menu.close': 'ปิด',
  'room.edit.flip': 'พลิก',
  'room.edit.clothes': 'เสื้อผ้าของนอลโล',
  'room.edit.putAway': 'เก็บ',
  'room.edit.revertAsk': 'คืนห้องเป็นแบบเดิมไหม',
  'room.edit.revertAskOutfit': 'คืนชุดเป็นแบบเดิมไหม',
  'room.edit.revertAskBody': 'ทุกอย่างจะกลับเป็นเหมือนก่อนเริ่มแต่งห้อง',
  'room.edit.roofs': 'หลังคา',
  'room.storage.new': 'ของใหม่ในห้องเก็บของ',
  'room.storage.more': 'ดูเพิ่ม',
  'room.storage.less': 'ดูน้อยลง',
  'room.sell.sold': 'ขาย “%{name}” แล้ว',
  'room.sell.nothing': 'ตรงนี้ไม่มีอะไรให้ขาย',
  'room.sell.refused': 'คืนไม่ได้: %{name}',
  'room.homes.intro': 'แต่งแต่ละห้องได้ตามใจ แล้วนอลโลจะย้ายไปกับคุณ',
  'room.homes.menu': 'เปลี่ยนชื่อหรือลบ',
};
