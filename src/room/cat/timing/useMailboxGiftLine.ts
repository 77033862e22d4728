import { useEffect, useEffectEvent, useState } from 'react';
import { isFocused, outerNavigation, watchFocus, type ScreenNavigation } from './screenNavigation';

export const GIFT_LINE_DELAY_MS = 600;

/** A line about something that waits. Once dismissed, it stays away until the user has left and come back. */
export function useMailboxGiftLine({
  waiting,
  canSpeak,
  text,
  navigation,
}: {
  waiting: boolean;
  canSpeak: boolean;
  /** Read when the line is shown. */
  text: () => string;
  navigation: ScreenNavigation;
}): { line: string | null; dismiss: () => void } {
  const outer = outerNavigation(navigation);
  const [line, setLine] = useState<string | null>(null);
  const [inFront, setInFront] = useState(() => isFocused(outer));
  const [dismissed, setDismissed] = useState(false);
  const due = waiting && canSpeak && inFront && !dismissed;

  const show = useEffectEvent(() => setLine(text()));
  useEffect(() => {
    if (!due) return undefined;
    const timer = setTimeout(show, GIFT_LINE_DELAY_MS);
    return () => {
      clearTimeout(timer);
      setLine(null);
    };
  }, [due]);

  useEffect(
    () =>
      watchFocus(
        outer,
        () => setInFront(true),
        () => {
          setInFront(false);
          setDismissed(false);
        },
      ),
    [outer],
  );
  return { line: due ? line : null, dismiss: () => setDismissed(true) };
}
