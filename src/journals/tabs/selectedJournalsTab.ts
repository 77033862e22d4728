import { createStore } from '@/base/runtime/store';
import type { JournalsTab } from './journalsTabs';

/** The selected tab of the journals page. */
export const selectedJournalsTab = createStore<JournalsTab>('notes');
