import { createStore } from '@/base/runtime/store';

/** Whether the cat has news for the user. Its greetings and small talk wait until it has told the news. */
export const hasCatNews = createStore(false);
