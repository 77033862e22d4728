import { useMoment } from '@/app/screen/moments/useMoment';
import { ROOM_HOLDS, type HoldId, type HoldPhase } from './roomHolds';
import { useRoomHolds, type RoomNavigation } from './useRoomHolds';

/** Something that comes up in the room by itself, when the room says so. */
export type PopUp = { phase: HoldPhase; start: () => void };

/** Lets them come one after the other, and never beside the moments of the whole app. True while none is left. */
export function useRoomPopUps(popUps: Partial<Record<HoldId, PopUp>>, navigation: RoomNavigation): boolean {
  const phases = Object.fromEntries(ROOM_HOLDS.map(({ id }) => [id, popUps[id]?.phase ?? null]));
  const { next } = useRoomHolds(phases, navigation);
  useMoment('roomPopUp', next, () => next && popUps[next]?.start());
  return ROOM_HOLDS.every(({ id }) => phases[id] === null);
}
