'worklet';

/**
 * After one lap a sky begins anew, and nothing may jump: whatever moves by itself does so a whole number of times
 * a lap. A shorter one would leave few speeds to choose from, and all flakes would fall alike.
 */
export const SKY_LAP_S = 240;

/** The nearest speed at which a position that is taken modulo the distance comes back to its start. */
export const seaSpeed = (speed: number, distance: number): number =>
  (Math.max(1, Math.round((speed * SKY_LAP_S) / distance)) * distance) / SKY_LAP_S;

/** The shortest cycle, not below `least`, after which something of this speed is back at its start. */
export const seaSpan = (speed: number, least: number): number => {
  const way = speed * SKY_LAP_S;
  return way / Math.max(1, Math.floor(way / least));
};

/** The nearest rate, in radians a second, at which a sway closes. */
export const seaFreq = (rate: number): number => {
  const round = (2 * Math.PI) / SKY_LAP_S;
  return Math.max(1, Math.round(rate / round)) * round;
};

/** Goes from 0 to 1 and back, once a phase. */
export const seaToAndFro = (phase: number): number => (1 - Math.cos(2 * Math.PI * phase)) / 2;
