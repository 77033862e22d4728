import { useEffect, useEffectEvent } from 'react';

export type NextBeat<Beat> = (previous: Beat | null, random: number) => { beat: Beat; delayMs: number };

/**
 * Calls `onBeat` repeatedly while `active` is true. `next` chooses each beat, such as a blink, and the delay before it.
 */
export function useIdleBeats<Beat>(
  active: boolean,
  next: NextBeat<Beat>,
  onBeat: (beat: Beat) => void,
  random: () => number = Math.random,
): void {
  const nextAfter = useEffectEvent((previous: Beat | null) => next(previous, random()));
  const play = useEffectEvent(onBeat);

  useEffect(() => {
    if (!active) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const wait = (previous: Beat | null) => {
      const { beat, delayMs } = nextAfter(previous);
      timer = setTimeout(() => {
        play(beat);
        wait(beat);
      }, delayMs);
    };
    wait(null);
    return () => clearTimeout(timer);
  }, [active]);
}
