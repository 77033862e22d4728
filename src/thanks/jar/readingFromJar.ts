import { createStore } from '@/app/runtime/store';

/** While a note is read that came out of the jar, the reading screen draws the jar: the one below is empty. */
export const readingFromJar = createStore(false);
