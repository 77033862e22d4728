export const scene = {
  'room.lightSwitch': 'Light',
  'room.menu.open': 'Menu',
  'room.menu.decorate': 'Decorate',
  'room.menu.close': 'Close',
} as const;
