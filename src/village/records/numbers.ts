import { isFiniteNumber } from '@/data/store/json';

/** A count as others tell it: whole, and never below zero. */
export const countOf = (value: unknown): number =>
  isFiniteNumber(value) ? Math.max(0, Math.floor(value)) : 0;

export const countOrNull = (value: unknown): number | null => (isFiniteNumber(value) ? countOf(value) : null);

export const timeOf = (value: unknown): number => (isFiniteNumber(value) ? value : 0);
