export const rewards = {
  'room.daily.extraFirst': 'A second entry, a little extra',
  'room.daily.extraSecond': 'Another entry, another extra',
  'room.mail.coins': { one: '%{count} coin', other: '%{count} coins' },
} as const;
