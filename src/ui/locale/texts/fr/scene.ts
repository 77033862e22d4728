import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Lumière',
  'room.menu.open': 'Menu',
  'room.menu.decorate': 'Décorer',
  'room.menu.close': 'Fermer',
};
