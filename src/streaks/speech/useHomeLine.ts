import { useEffect, useEffectEvent, useState } from 'react';
import type { Navigation } from '@/app/navigation/routes';
import { useMailboxGiftLine } from '@/room/cat/timing/useMailboxGiftLine';

/** `text` is both, for those who show one text only. */
type StreakHomeLine = { title: string; body: string; text: string };

/** What the room says of the line. */
export type HomeLineOptions = {
  canSpeak: boolean;
  navigation: Navigation;
  /** How long a line stays. */
  lifetimeMs: number;
};

type News = HomeLineOptions & {
  /** What is to be told; the one being told is handed back until its time has run. */
  find: (telling: string | null) => string | null;
  /** True for the first who tells it. */
  markTold: (event: string) => boolean;
  title: string;
  body: string;
  source: 'room_streak_log' | 'room_streak_grant';
};

/** Tells each event once. It counts as told when it appears, and comes back until it has stood its time. */
export function useHomeLine({ find, markTold, title, body, source, ...room }: News) {
  const { canSpeak, navigation, lifetimeMs } = room;
  const [telling, setTelling] = useState<string | null>(null);
  const event = find(telling);
  const { line, dismiss } = useMailboxGiftLine({
    waiting: event !== null,
    canSpeak,
    text() {
      if (event && markTold(event)) setTelling(event);
      return `${title}\n${body}`;
    },
    navigation,
  });
  const end = () => {
    dismiss();
    setTelling(null);
  };

  const isShown = line !== null;
  const runOut = useEffectEvent(end);
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setTimeout(runOut, lifetimeMs);
    return () => clearTimeout(timer);
  }, [isShown, lifetimeMs]);

  const shown: StreakHomeLine | null = line === null ? null : { title, body, text: line };
  return {
    line: shown,
    open: () => {
      end();
      navigation.navigate('Dashboard', { source });
    },
  };
}
