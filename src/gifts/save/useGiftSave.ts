import type { WriteExtra } from '@/editor/save/writeExtras';
import { recordNewEntry } from '@/room/state/coins';

export type GiftSave = { title: string; bodyHtml: string; pageItemCount: number };

const NO_GIFTS = {
  /** Null when the room could not note the entry. */
  recordEntry: (entryKey: string): WriteExtra | null => recordNewEntry(entryKey),
  rollWhenReady: (_save: GiftSave): unknown => null,
  /** True when a visit plays now, which then shows the toast itself. */
  onSaveTapped: (_save: GiftSave, _showSaved: () => void): boolean => false,
  /** Settles when a visit that the entry has earned is over; null when there is none. */
  playBeforeLeave: (_save: GiftSave): Promise<void> | null => null,
  onLeave: (): void => undefined,
};

export type EntryGifts = typeof NO_GIFTS;

/** What friends bring for an entry, as the editor meets them. Made once for each visit to the entry. */
// TODO: let friends visit.
export const useGiftSave = () => NO_GIFTS;
