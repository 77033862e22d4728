import { createStore } from '@/app/runtime/store';

/** What the cat has to say of the newest letter that waits; nothing once it has said it. */
export const letterNews = createStore<string | null>(null);
