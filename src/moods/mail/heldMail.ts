import { createTravellingRecord } from '@/data/store/createTravellingRecord';
import { StorageKeys } from '@/data/store/StorageKeys';
import { addGrant, addPurchase } from '@/room/state/coins';
import { MAIL_PREFIX } from '@/coins/ledger/rowIds';
import { attachmentCoins, attachmentItemIds } from './letters';
import type { MailLetter } from './mailPack';
import { mergeMailState, sanitizeMailState, type NolloMailState } from './mailState';

/** Which letters were read and deleted, on any of the user's devices. */
export const heldMail = createTravellingRecord<NolloMailState>({
  key: StorageKeys.NOLLO_MAIL_STATE,
  empty: { read: [], deleted: [] },
  sanitize: sanitizeMailState,
  canonical: ({ read, deleted }) => [read.toSorted(), deleted.toSorted()],
  isEmpty: ({ read, deleted }) => read.length + deleted.length === 0,
  merge: mergeMailState,
});

type Sent = Pick<MailLetter, 'id' | 'attachments'>;

/** What lies in it belongs to the user from now on. Each gift has one id, so that it comes only once. */
export function openLetter({ id, attachments }: Sent) {
  const coins = attachmentCoins(attachments);
  const gift = `${MAIL_PREFIX}${id}`;
  if (coins > 0) addGrant({ id: gift, source: 'mail', amount: coins });
  for (const itemId of new Set(attachmentItemIds(attachments)))
    addPurchase({ id: `${gift}:${itemId}`, itemId, cost: 0 });
  mark('read', id);
}

export const deleteLetter = ({ id }: Pick<MailLetter, 'id'>) => mark('deleted', id);

const mark = (list: keyof NolloMailState, id: string) =>
  void heldMail
    .update((state) => ({ ...state, [list]: [...state[list].filter((other) => other !== id), id] }))
    .catch(() => undefined);
