import { createStore } from '@/app/runtime/store';

/** What the cat has to say of what waits at the mailbox; nothing once it has said it. */
export const mailNews = createStore<string | null>(null);
