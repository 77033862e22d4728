import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Luz',
  'room.menu.open': 'Menú',
  'room.menu.decorate': 'Decorar',
  'room.menu.close': 'Cerrar',
};
