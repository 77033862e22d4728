import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Lampu',
  'room.menu.open': 'Menu',
  'room.menu.decorate': 'Hias',
  'room.menu.close': 'Tutup',
};
