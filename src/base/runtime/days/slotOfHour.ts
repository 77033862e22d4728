export type DaySlot = 'morning' | 'afternoon' | 'evening' | 'night';

/** The parts of a day, each with its first hour. */
const SLOTS: readonly (readonly [from: number, slot: DaySlot])[] = [
  [22, 'night'],
  [18, 'evening'],
  [12, 'afternoon'],
  [5, 'morning'],
];

export const slotOfHour = (hour: number): DaySlot => SLOTS.find(([from]) => hour >= from)?.[1] ?? 'night';
