import type { KeyDownEvent } from 'react-native';
import { rtlSign } from '@/ui/locale/direction';

/** Where an arrow key turns pages to: on, back, or with any other key nowhere. */
export function stepOfArrow(key: string): -1 | 0 | 1 {
  if (key === 'ArrowRight') return rtlSign();
  if (key === 'ArrowLeft') return rtlSign() === 1 ? -1 : 1;
  return 0;
}

/** Lets the arrow keys turn pages while the focus is within a view. */
export const turnsByArrows = (turn: (step: -1 | 1) => void) => ({
  onKeyDown({ nativeEvent: { key } }: KeyDownEvent) {
    const step = stepOfArrow(key);
    if (step !== 0) turn(step);
  },
});
