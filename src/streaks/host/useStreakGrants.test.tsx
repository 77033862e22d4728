import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { storedSyncAccount } from '@/data/dbsync/syncAccountState';
import { syncStatusStore } from '@/sync/run/runningSync';
import { publishStreakGrants } from '../state/grantInbox';
import { savedDaysOf, streakSavedDays } from '../state/streakSavedDays';
import { streakStateOf, type StreakState } from '../state/streakState';
import { useStreakGrants } from './useStreakGrants';

const diary = vi.hoisted((): { streak?: StreakState } => ({}));
vi.mock('../state/useStreak', () => ({ useStreak: () => diary.streak }));
vi.mock('@/account/identity/accountKeyOfBearer', () => ({ getAccountKeyAsync: async () => 'mia' }));

const streakOn = (...days: string[]) =>
  streakStateOf({
    days: new Set(days.map((day) => `2026-03-${day}`)),
    today: '2026-03-31',
    pauses: [],
    savedDays: new Set(),
    firewood: null,
  });

it('restores the streak of the whole diary, even if a new device receives it in several parts', async () => {
  await storedSyncAccount.write({ key: 'mia', firstSyncAt: null });
  publishStreakGrants([{ id: 'outage', grantedAt: '2026-03-31T12:00:00' }]);
  diary.streak = streakOn('10', '11');
  const { rerender } = renderHook(useStreakGrants);
  await act(async () => syncStatusStore.runStarted());
  diary.streak = streakOn('10', '11', '26', '27', '28');
  await act(async () => rerender());

  await storedSyncAccount.write({ key: 'mia', firstSyncAt: Date.now() });
  act(() => syncStatusStore.setMayRun(false));
  await vi.waitFor(() =>
    expect([...savedDaysOf(streakSavedDays.snapshot().value)]).toEqual(['2026-03-29', '2026-03-30']),
  );
});
