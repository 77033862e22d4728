import { createStore, type Store } from '@/app/runtime/store';

const locked = createStore(true);

/** Whether this run of the app still waits for its owner. Until then no screen of the journal exists. */
export const journalLocked: Pick<Store<boolean>, 'get' | 'subscribe'> = locked;

export const unlockJournal = () => locked.set(false);
