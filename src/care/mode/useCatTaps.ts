import { useRef } from 'react';
import { isDoubleTap, type Tap } from '@/care/rules/taps';

type Options = {
  /** Whether it opens. */
  open: () => boolean;
  /** A tap that is no second one, or that doesn't open care. */
  onPlainTap: () => void;
};

/** Two quick taps on the cat bring the user close to it. */
export function useCatTaps({ open, onPlainTap }: Options): (tap: Tap & { isDouble?: boolean }) => void {
  const previous = useRef<Tap | null>(null);
  return (tap) => {
    const isSecond = tap.isDouble || isDoubleTap(previous.current, tap);
    previous.current = isSecond ? null : tap;
    if (!isSecond || !open()) onPlainTap();
  };
}
