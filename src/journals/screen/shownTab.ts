import { createStore } from '@/app/runtime/store';
import type { JournalsTab } from './journalsTabs';

/** The tab that the journals page shows. */
export const shownTab = createStore<JournalsTab>('notes');
