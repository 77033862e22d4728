import type { RoomLedger } from '@/coins/ledger/ledger';
import { entries } from '@/data/entries/entries';
import { entriesState } from '@/data/entries/entriesState';
import type { NoteRow } from '@/data/db/types';
import { treasureForLater, withTreasure } from '@/data/items/treasures/treasure';
import type { GiftCardRecord } from '@/gifts/cards/GiftVisitCard';
import type { GiftVisit } from '@/gifts/ledger/giftLedger';
import { giftFoundInSetAfter, giftSetCompletion } from '@/gifts/ledger/giftRules';
import { placeGiftVisit } from '@/gifts/ledger/giftVisitWrites';
import { roomState } from '@/room/state/roomState';
import { findParcelEntry } from './giftParcel';

type KeptParcel =
  | { status: 'onPage'; entry: NoteRow }
  /** The entry is gone; the treasure counts all the same. */
  | { status: 'deleted' }
  /** Nothing is written over a page whose things can't be read: the parcel goes on waiting. */
  | { status: 'damaged' };

/** Puts a parcel's treasure on its page, and only then takes the parcel away. Rejects when the page can't be written. */
async function keepGiftParcel(visit: GiftVisit, notes: readonly NoteRow[]): Promise<KeptParcel> {
  const entry = findParcelEntry(notes, visit.entry);
  const treasure = treasureForLater({ ...visit, visit: visit.id });
  const stored = entry
    ? await entries.updateNotePageItems(entry.id, (items) => withTreasure(items, treasure))
    : 'gone';
  if (stored === 'unreadable') return { status: 'damaged' };
  placeGiftVisit(visit.id);
  return entry && stored === 'stored' ? { status: 'onPage', entry } : { status: 'deleted' };
}

/** Its card tells how far the set had come before. */
export type OpenedParcel =
  | { status: 'kept'; card: GiftCardRecord; entry: NoteRow | null }
  | { status: 'damaged' }
  | { status: 'failed' };

export async function openGiftParcel(visit: GiftVisit): Promise<OpenedParcel> {
  const { ledger } = roomState.get();
  try {
    const kept = await keepGiftParcel(visit, entriesState.get().allNotes);
    if (kept.status === 'damaged') return kept;
    const entry = kept.status === 'onPage' ? kept.entry : null;
    return { status: 'kept', card: cardOf(visit, ledger, entry), entry };
  } catch (error) {
    console.warn('[gifts] the parcel could not be kept', error);
    return { status: 'failed' };
  }
}

function cardOf(visit: GiftVisit, ledger: RoomLedger, entry: NoteRow | null): GiftCardRecord {
  const written = new Date(entry?.created_at ?? NaN);
  return {
    visit: {
      friend: visit.friend,
      treasure: visit.treasure,
      entryDate: Number.isNaN(written.getTime()) ? new Date(`${visit.day}T00:00:00`) : written,
      found: giftFoundInSetAfter(ledger, visit),
    },
    completion: giftSetCompletion(ledger, visit),
    entryDeleted: entry === null,
  };
}
