export const moods = {
  'dashboard.addMood': 'Add a mood',
} as const;
