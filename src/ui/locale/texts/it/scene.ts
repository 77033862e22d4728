import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Luce',
  'room.menu.open': 'Menu',
  'room.menu.decorate': 'Arreda',
  'room.menu.close': 'Chiudi',
};
