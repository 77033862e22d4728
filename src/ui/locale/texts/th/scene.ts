import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'ไฟ',
  'room.menu.open': 'เมนู',
  'room.menu.decorate': 'ตกแต่ง',
  'room.menu.close': 'ปิด',
};
