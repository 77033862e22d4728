import { createContext, use, useState, type ReactNode } from 'react';
import { countCareAction } from '@/care/record/countCareAction';
import { useCareWindow } from '@/care/window/CareWindowContext';
import { createPlay, type Play } from './createPlay';
import { playRoom } from './playRoom';
import { toyItemId } from './toyKeys';

const PlayContext = createContext<Play | null>(null);

/** Holds the game, whichever tray is open. */
export function PlayProvider({ children }: { children: ReactNode }) {
  const { actor, arbiter, view, reduceMotion, counted } = useCareWindow();
  const [play] = useState(() =>
    createPlay({
      actor,
      arbiter,
      room: playRoom(view),
      reduceMotion,
      count: (toy) => void countCareAction({ kind: 'play', item: toyItemId(toy), counted }),
    }),
  );
  return <PlayContext value={play}>{children}</PlayContext>;
}

export function usePlay(): Play {
  const play = use(PlayContext);
  if (!play) throw new Error('usePlay: outside the care window');
  return play;
}
