import { StorageKeys } from '../src/data/store/StorageKeys.ts';

const { DAILY_REMINDER_ASKED, FIRST_TIME_APP_OPEN, ROOM_LEDGER, START_SCREEN } = StorageKeys;
const { STREAK_INTRO_SEEN, STREAK_PREFS } = StorageKeys;

/** Their day hasn't come yet: the first photo of a life, say, isn't celebrated. */
const NO_MILESTONES = JSON.stringify({
  grants: [{ id: 'milestones-start:2099-01-01', source: 'milestones_start', amount: 0 }],
  purchases: [],
});

/** All that is stored on a device which has had its first run and opens on the journal. */
export const remembered = (stored: Record<string, string>): Record<string, string> => ({
  [FIRST_TIME_APP_OPEN]: 'false',
  [START_SCREEN]: 'journals',
  // Else an entry would end below a question or a popup.
  [DAILY_REMINDER_ASKED]: 'true',
  [STREAK_INTRO_SEEN]: '1',
  [STREAK_PREFS]: '{"dailyPopupOn":false}',
  // From a first run on, they are all celebrated.
  ...(!(FIRST_TIME_APP_OPEN in stored) && { [ROOM_LEDGER]: NO_MILESTONES }),
  ...stored,
});
