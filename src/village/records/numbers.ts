import { countOf, isFiniteNumber } from '@/data/store/json';

export const countOrNull = (value: unknown): number | null => (isFiniteNumber(value) ? countOf(value) : null);

/** In milliseconds; 0 for anything that isn't a time. */
export const timeOf = (value: unknown): number => (isFiniteNumber(value) ? value : 0);
