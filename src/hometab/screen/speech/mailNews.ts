import { createStore } from '@/base/runtime/store';

/** What the cat is going to say about the mailbox. Null once it has said it. */
export const mailNews = createStore<string | null>(null);
