export const gifts = {
  'gifts.a11y.treasureHint': 'Look at this treasure',
} as const;
