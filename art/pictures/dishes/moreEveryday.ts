import type { Dish } from '../dishes.ts';

export const drawings: Record<string, () => Dish> = {};
