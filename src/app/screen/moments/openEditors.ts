import { createStore } from '@/app/runtime/store';

/** How many entry editors are open. */
export const openEditors = createStore(0);

export const isEntryOpen = (): boolean => openEditors.get() > 0;
