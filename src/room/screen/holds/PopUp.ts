import type { ReactNode } from 'react';

/** Null: nothing to show. */
export type HoldPhase = 'waiting' | 'showing' | 'leaving' | null;

/** Something that comes up in the room by itself, when the room says so. */
export type PopUp = {
  /** Left out until it is known whether there is something: nobody else speaks before. */
  phase?: HoldPhase;
  start: () => void;
};

/** What the hook of a pop-up answers. */
export type RoomPopUp = PopUp & {
  /** What it draws over the room. */
  window?: ReactNode;
};
