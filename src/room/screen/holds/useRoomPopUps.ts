import { useEffect, useEffectEvent } from 'react';
import { useMilestoneMomentHold, useMilestoneMomentsHeld } from '@/room/moments/momentHolds';
import { isOnScreen, ROOM_HOLDS, type HoldId, type HoldPhase } from './roomHolds';
import { useRoomHolds, type RoomNavigation } from './useRoomHolds';

/** Something that comes up in the room by itself, when the room says so. */
export type PopUp = { phase: HoldPhase; start: () => void };

/** Lets them come one after the other, and never beside the moments of the whole app. True while none is left. */
export function useRoomPopUps(popUps: Partial<Record<HoldId, PopUp>>, navigation: RoomNavigation): boolean {
  const phases = Object.fromEntries(ROOM_HOLDS.map(({ id }) => [id, popUps[id]?.phase ?? null]));
  const { next } = useRoomHolds(phases, navigation);
  const isTaken = ROOM_HOLDS.some(({ id }) => isOnScreen(popUps[id]?.phase));
  const isHeld = useMilestoneMomentsHeld();
  useMilestoneMomentHold(isTaken);

  const due = isHeld && !isTaken ? null : next;
  const start = useEffectEvent((id: HoldId) => popUps[id]?.start());
  useEffect(() => {
    if (due) start(due);
  }, [due]);
  return ROOM_HOLDS.every(({ id }) => phases[id] === null);
}
