import { createContext, useContext } from 'react';
import type { Navigation } from '@/app/navigation/routes';

/** What the stickers are for: the entry's mood, its page, or an entry that is no page. */
export type PickerMode = 'mood' | 'decorate' | 'journal';

export type Picker = {
  mode: PickerMode;
  /** The entry's own sticker, while one of it is chosen. */
  selectedId: number | null;
  /** Of the sheet. */
  width: number;
  navigation: Navigation;
  pick: (stickerId: number) => void;
  /** What comes next waits until the sheet has gone. */
  leaveFor: (next: () => void) => void;
};

export const PickerContext = createContext<Picker | null>(null);

export function usePicker(): Picker {
  const picker = useContext(PickerContext);
  if (!picker) throw new Error('No sticker sheet around');
  return picker;
}
