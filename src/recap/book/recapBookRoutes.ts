export type RecapBookRoutes = {
  /** A month ("2026-11") or a year ("2026") as a book. `source` tells where the user came from, for analytics. */
  RecapBook: { period: 'month' | 'year'; key: string; source: 'recap_month' | 'recap_year' | 'library_book' };
};
