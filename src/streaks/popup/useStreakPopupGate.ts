import type { EntryFields } from '@/editor/entry/OpenEntry';

/** The entry as it was opened, and as it stands now. */
type StreakInput = { opened: EntryFields; saved: EntryFields };

const NO_POPUP = {
  /** True when the popup shows over the editor, which then stays until it is closed. */
  holdLeave: (_input: StreakInput, _leave: () => void): boolean => false,
  /** True when the popup will show once the editor has closed. */
  handOffLeave: (_input: StreakInput): boolean => false,
};

/** Lets the day's streak popup show when the user leaves an entry. */
// TODO: show the streak popup.
export const useStreakPopupGate = () => NO_POPUP;
