import { createStore } from '@/base/runtime/store';

/**
 * Which page of a PDF is being created, or null if none is. Always null on phones, where the system doesn't report the
 * progress.
 */
export const printProgress = createStore<{ page: number; total: number } | null>(null);
