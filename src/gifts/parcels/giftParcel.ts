import type { NoteRow } from '@/data/db/types';
import { entryIdOf } from '@/data/entries/entryKey';
import { friendParams } from '@/gifts/labels/friendLabels';
import type { GiftLedger, GiftVisit } from '@/gifts/ledger/giftLedger';
import type { I18n } from '@/ui/locale/i18n';

/** What of a visit that nobody saw waits in the mailbox. */
export type GiftParcel = {
  /** The oldest one. */
  visit: GiftVisit;
  /** How many wait. */
  count: number;
  /** The friend hadn't come before. */
  firstOfFriend: boolean;
  fromToday: boolean;
};

export function giftParcel({ visits }: Pick<GiftLedger, 'visits'>, today: string): GiftParcel | null {
  const waiting = visits.filter(({ placed }) => !placed);
  const [visit] = waiting;
  if (!visit) return null;
  return {
    visit,
    count: waiting.length,
    firstOfFriend: visits.find(({ friend }) => friend === visit.friend) === visit,
    fromToday: visit.day === today,
  };
}

function parcelLineKey({ count, firstOfFriend, fromToday }: GiftParcel) {
  if (count > 1) return 'gifts.mailbox.nolloLineMany';
  if (fromToday) return firstOfFriend ? 'gifts.mailbox.nolloLineFirst' : 'gifts.mailbox.nolloLine';
  return firstOfFriend ? 'gifts.mailbox.nolloLineEarlierFirst' : 'gifts.mailbox.nolloLineEarlier';
}

/** What the cat says of it. */
export function parcelLineText(i18n: I18n, parcel: GiftParcel): string {
  const { friend } = parcel.visit;
  return i18n.t(parcelLineKey(parcel), {
    count: parcel.count,
    species: i18n.t(`gifts.friends.${friend}.species`),
    ...friendParams(i18n, friend),
  });
}

/** Old entries have only the number that this device gave them. */
export function findParcelEntry(notes: readonly NoteRow[], entryKey: string): NoteRow | undefined {
  const ref = entryIdOf(entryKey);
  if (!ref) return undefined;
  return (
    notes.find(({ unique_id }) => unique_id === ref) ??
    notes.find(({ unique_id, id }) => !unique_id && String(id) === ref)
  );
}
