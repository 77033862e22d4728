import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Licht',
  'room.menu.open': 'Menü',
  'room.menu.decorate': 'Einrichten',
  'room.menu.close': 'Schließen',
};
