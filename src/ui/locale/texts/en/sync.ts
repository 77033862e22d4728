export const sync = {
  'sync.putAway': 'Other version put away',
  'sync.undo': 'Undo',
} as const;
