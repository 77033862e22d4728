/** The choices between all stickers, those that the user has, and missing ones. */
export const SHOW_CHOICES = [
  { key: 'all', label: 'collection.filterAll' },
  { key: 'collected', label: 'collection.filterCollected' },
  { key: 'missing', label: 'collection.filterMissing' },
] as const;
