import { createStore } from '@/app/runtime/store';
import { createTurns } from '@/app/runtime/waiting/createTurns';
import { storedJson } from '@/data/store/storedValue';
import { StorageKeys } from '@/data/store/StorageKeys';
import { addGrant, addPurchase } from '@/room/state/coins';
import { MAIL_PREFIX } from '@/coins/ledger/rowIds';
import { attachmentCoins, attachmentItemIds } from './letters';
import type { MailLetter } from './mailPack';
import { sanitizeMailState, type NolloMailState } from './mailState';

const stored = storedJson(StorageKeys.NOLLO_MAIL_STATE, sanitizeMailState, { synced: true });
const inTurn = createTurns();

/** Which letters were read and deleted, on any of the user's devices; null until it is read. */
export const heldMail = createStore<NolloMailState | null>(null);

export const readMailState = (): Promise<NolloMailState> =>
  inTurn(async () => {
    const state = await stored.read();
    heldMail.set(state);
    return state;
  });

/** Rejects when the device refuses: the sync would take the record for delivered. */
export const changeMailState = (change: (state: NolloMailState) => unknown): Promise<void> =>
  inTurn(async () => {
    const next = sanitizeMailState(change(await stored.read()));
    if (!(await stored.set(next))) throw new Error('The state of the mail is not stored');
    heldMail.set(next);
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
  void changeMailState((state) => ({
    ...state,
    [list]: [...state[list].filter((other) => other !== id), id],
  })).catch(() => undefined);
