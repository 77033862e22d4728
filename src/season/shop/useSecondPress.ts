import { useRef } from 'react';

const QUICK_MS = 700;

/** A second quick press is meant for the button that has just gone, not for what stands below it. */
export function useSecondPress() {
  const last = useRef(-Infinity);
  return {
    isSecond: () => Math.abs(Date.now() - last.current) < QUICK_MS,
    /** Notes the first press, and again when its button goes. */
    during: async <T>(task: () => Promise<T>): Promise<T> => {
      last.current = Date.now();
      const result = await task();
      last.current = Date.now();
      return result;
    },
  };
}
