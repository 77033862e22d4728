import type { WriteExtra } from '@/editor/save/writeExtras';
import { recordNewEntry } from '@/room/state/coins';

export type GiftSave = { title: string; bodyHtml: string; pageItemCount: number };

const NO_GIFTS = {
  /** Null when the room could not note the entry. */
  recordEntry: (entryKey: string): WriteExtra | null => recordNewEntry(entryKey),
  rollWhenReady: (_save: GiftSave): unknown => null,
  /** True when a visit plays now, which then shows the toast itself. */
  onSaveTapped: (_save: GiftSave, _showSaved: () => void): boolean => false,
  /** Settles when a visit that the entry has earned is over. */
  playBeforeLeave: async (_save: GiftSave): Promise<void> => undefined,
  onLeave: (): void => undefined,
};

/** What friends bring for an entry, as the editor meets them. */
// TODO: let friends visit.
export const useGiftSave = () => NO_GIFTS;
