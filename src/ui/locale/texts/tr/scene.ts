import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Işık',
  'room.menu.open': 'Menü',
  'room.menu.decorate': 'Dekore et',
  'room.menu.close': 'Kapat',
};
