import { rtlSign } from '@/ui/locale/direction';

const LEAST = 80;

/** Where a finger has gone that wanted to turn the page: the room lies before the village. */
export function turnedTo(x: number, y: number): 'village' | 'room' | null {
  if (Math.abs(x) < LEAST || Math.abs(x) < 2 * Math.abs(y)) return null;
  return x * rtlSign() < 0 ? 'village' : 'room';
}
