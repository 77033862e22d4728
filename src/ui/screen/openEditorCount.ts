import { createStore } from '@/base/runtime/store';

/** How many entry editors are open. */
export const openEditorCount = createStore(0);

export const isEntryOpen = (): boolean => openEditorCount.get() > 0;
