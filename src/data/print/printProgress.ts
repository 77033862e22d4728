import { createStore } from '@/app/runtime/store';

/** Which sheet of a PDF file is being made; null on phones, whose system doesn't tell. */
export const printProgress = createStore<{ page: number; total: number } | null>(null);
