import { StorageKeys } from '../src/data/store/StorageKeys.ts';

const { DAILY_REMINDER_ASKED, FIRST_TIME_APP_OPEN, ROOM_LEDGER, START_SCREEN } = StorageKeys;
const { STREAK_INTRO_SEEN, STREAK_PREFS } = StorageKeys;

const DAY_MS = 86_400_000;

type Now = { at?: string; zone?: string };

/**
 * Milestones count from the day after tomorrow: the first photo of a life, say, isn't celebrated. A day further ahead
 * would be taken for that of a wrong clock.
 */
export function milestonesToCome({ at, zone }: Now = {}) {
  const day = new Date((at ? Date.parse(at) : Date.now()) + 2 * DAY_MS);
  const start = day.toLocaleDateString('sv', { timeZone: zone });
  return { id: `milestones-start:${start}`, source: 'milestones_start', amount: 0 };
}

/** All that is stored on a device which has had its first run and opens on the journal. */
export const remembered = (stored: Record<string, string>, now?: Now): Record<string, string> => ({
  [FIRST_TIME_APP_OPEN]: 'false',
  [START_SCREEN]: 'journals',
  // A question or a popup would come up over an entry.
  [DAILY_REMINDER_ASKED]: 'true',
  [STREAK_INTRO_SEEN]: '1',
  [STREAK_PREFS]: '{"dailyPopupOn":false}',
  // From a first run on, they are all celebrated.
  ...(!(FIRST_TIME_APP_OPEN in stored) && {
    [ROOM_LEDGER]: JSON.stringify({ grants: [milestonesToCome(now)], purchases: [] }),
  }),
  ...stored,
});
