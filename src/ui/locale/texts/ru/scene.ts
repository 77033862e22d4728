import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Свет',
  'room.menu.open': 'Меню',
  'room.menu.decorate': 'Обставить',
  'room.menu.close': 'Закрыть',
};
