import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': '조명',
  'room.menu.open': '메뉴',
  'room.menu.decorate': '꾸미기',
  'room.menu.close': '닫기',
};
