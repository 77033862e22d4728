import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': '燈',
  'room.menu.open': '選單',
  'room.menu.decorate': '佈置',
  'room.menu.close': '關閉',
};
