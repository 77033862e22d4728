'worklet';

/** In points. The bubble over a guest, and how high its top is above the guest's feet. */
export const VISITOR_BUBBLE = 40;
const VISITOR_BUBBLE_RISE = 42;
/** The band over the cat's feet in which its words stand. */
const NOLLO_LINE_GAP = 10;
const NOLLO_LINE_TALL = 66;
const AIR = 4;
const OVER_THE_BAND = 2;

/** Whether a guest's bubble leaves the cat's words free. Both stand so many points above the room's lower edge. */
export function clearOfNollosLine(guestLift: number, nolloLift: number): boolean {
  const under = nolloLift - guestLift;
  const over = NOLLO_LINE_GAP + NOLLO_LINE_TALL + OVER_THE_BAND + AIR;
  return under >= VISITOR_BUBBLE_RISE + AIR - NOLLO_LINE_GAP || -under >= over;
}
