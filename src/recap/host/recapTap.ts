import type { TapKind } from '@/app/navigation/links/TapKind';

/** What has opened is shown at once. */
export const recapTap: TapKind = {
  open({ period, key = '' }, { remote, navigationRef }) {
    if (!remote.getMonthlyRecapEnabled()) return;
    if (period === 'month' || period === 'year' || period === 'anniversary')
      navigationRef.navigate('RecapStory', { period, key, source: 'push' });
  },
};
