import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Luz',
  'room.menu.open': 'Menu',
  'room.menu.decorate': 'Decorar',
  'room.menu.close': 'Fechar',
};
