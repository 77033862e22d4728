export const rewards = {
  'room.daily.extraFirst': 'A second entry, a little extra',
  'room.daily.extraSecond': 'Another entry, another extra',
} as const;
