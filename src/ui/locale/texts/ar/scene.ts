import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'الضوء',
  'room.menu.open': 'القائمة',
  'room.menu.decorate': 'تزيين',
  'room.menu.close': 'إغلاق',
};
