import { createHeldJsonKey } from '@/data/store/createHeldJsonKey';
import { isRecord } from '@/data/store/json';
import { StorageKeys } from '@/data/store/StorageKeys';
import { isStreakSaveDay } from '@/streaks/days/gap';

const STATUSES = ['shown', 'declined', 'suspended'] as const;
type SaveVisit = (typeof STATUSES)[number];

/** How the offer to save a streak went in the room, by the day on which it was made. */
export const streakSaveVisits = createHeldJsonKey<Readonly<Record<string, SaveVisit>>>({
  key: StorageKeys.STREAK_SAVE_VISITS,
  name: 'StreakSaveVisits',
  empty: {},
  sanitize: (stored) =>
    Object.fromEntries(
      Object.entries(isRecord(stored) ? stored : {}).flatMap(([day, value]) => {
        const status = STATUSES.find((known) => known === value);
        return status && isStreakSaveDay(day) ? [[day, status]] : [];
      }),
    ),
});

/** What was turned down stays away for the day. True for a first showing and for an answer. */
export function markStreakSaveVisit(day: string, status: SaveVisit): boolean {
  const { loaded, value } = streakSaveVisits.snapshot();
  const held = value[day];
  if (!loaded || held === 'declined' || held === status) return false;
  void streakSaveVisits.update((visits) => ({ ...visits, [day]: status })).catch(() => undefined);
  return !(status === 'shown' && held === 'suspended');
}

/** The user has left the offer for another screen, and is to see it again. */
export function suspendStreakSaveVisit(day: string): void {
  if (streakSaveVisits.snapshot().value[day] === 'shown') markStreakSaveVisit(day, 'suspended');
}

export const canPresentStreakSave = (status: SaveVisit | undefined, blocked: boolean): boolean =>
  !blocked && (status === undefined || status === 'suspended');
