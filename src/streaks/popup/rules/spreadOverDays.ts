import { DAY_MS } from '@/app/runtime/days/daysBetween';

/** Their multiples lie far from each other for the longest time. */
const STEPS = [(Math.sqrt(5) - 1) / 2, Math.SQRT2];

/** Random numbers of one day: what they pick out of ten or so comes again after five days at the earliest. */
export function spreadOverDays(day: string): () => number {
  const days = Math.floor(Date.parse(day) / DAY_MS);
  let turn = 0;
  return () => (days * (STEPS[turn++ % STEPS.length] ?? 0)) % 1;
}
