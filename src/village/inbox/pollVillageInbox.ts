import { isHomeHere } from '../account/isHomeHere';
import { flushVillageOutbox } from '../outbox/flushVillageOutbox';
import { pendingVillageSends } from '../outbox/outbox';
import { isVillageSetUp } from '../records/VillageProfile';
import { isWithin } from '@/app/runtime/isWithin';
import { isVillageFailure, type VillageFailure } from '../server/askVillage';
import { getVillageInbox } from '../server/sendings';
import { noteVillageFailure, refreshVillage } from '../store/refreshVillage';
import { askOfFriends, onVillageAccountChange, villageGeneration, villageState } from '../store/villageState';
import { villageInbox } from './villageInbox';

/** A village that nobody looks at is asked no more often. */
export const VILLAGE_POLL_MIN_MS = 5 * 60_000;
const UNAVAILABLE_BACKOFF_MS = 15 * 60_000;

type Polling = 'skipped' | 'polled' | VillageFailure['status'];

let running: { isForced: boolean; polling: Promise<Polling> } | undefined;
let lastStart = -Infinity;
let pausedAt = -Infinity;
/** A new account doesn't wait for the turn of the one before. */
const endTurn = () => {
  lastStart = -Infinity;
};
onVillageAccountChange(endTurn);
villageInbox.subscribe(() => {
  if (!villageInbox.get()) endTurn();
});

/** Fetches what friends have sent; `force` doesn't wait for the next turn. */
export async function pollVillageInbox({ force = false } = {}): Promise<Polling> {
  const before = running;
  if (!before) return start(force);
  const result = await before.polling;
  return force && !before.isForced && result === 'skipped' ? pollVillageInbox({ force }) : result;
}

function start(isForced: boolean): Promise<Polling> {
  const polling = poll(isForced).finally(() => {
    running = undefined;
  });
  running = { isForced, polling };
  return polling;
}

async function poll(isForced: boolean): Promise<Polling> {
  if (!isVillageSetUp(villageState.get().profile)) return 'skipped';
  if (isWithin(UNAVAILABLE_BACKOFF_MS, pausedAt)) return 'skipped';
  if (!isForced && isWithin(VILLAGE_POLL_MIN_MS, lastStart)) return 'skipped';
  lastStart = Date.now();
  const begun = villageGeneration();
  await flushVillageOutbox();
  const answer = await askOfFriends(getVillageInbox);
  if (villageGeneration() !== begun) return 'skipped';
  if (isVillageFailure(answer)) {
    if (answer.status === 'unavailable') pausedAt = lastStart;
    noteVillageFailure(answer);
    return answer.status;
  }
  const { feelings, gifts, replies } = answer;
  // What was answered without a connection is answered.
  const waiting = new Set((await pendingVillageSends()).map(({ key }) => key));
  // Presents stand in their owner's room.
  const here = (await isHomeHere()) ? gifts.filter(({ id }) => !waiting.has(`giftReply:${id}`)) : [];
  if (villageGeneration() !== begun) return 'skipped';
  villageInbox.set({ feelings, gifts: here, replies });
  const { friends } = villageState.get();
  if (feelings.some(({ from }) => !friends.some(({ id }) => id === from))) await refreshVillage();
  return 'polled';
}
