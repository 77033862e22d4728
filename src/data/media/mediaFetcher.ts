import { createStore } from '@/app/runtime/store';

type MediaFetcher = { fileShown: (name: string) => void };

/** Brings files that lie only on another device, and hears which ones are looked at; null while nobody does. */
export const mediaFetcher = createStore<MediaFetcher | null>(null);
