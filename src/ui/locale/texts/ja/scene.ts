import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': '明かり',
  'room.menu.open': 'メニュー',
  'room.menu.decorate': '模様替え',
  'room.menu.close': '閉じる',
};
