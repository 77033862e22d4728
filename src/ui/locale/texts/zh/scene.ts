import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': '灯',
  'room.menu.open': '菜单',
  'room.menu.decorate': '布置',
  'room.menu.close': '关闭',
};
