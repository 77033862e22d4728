/** Things on one clock, each at its own moment of the round. */
export function phaseShift(clock: number, phase: number): number {
  'worklet';
  const shifted = (clock + phase) % 1;
  return shifted < 0 ? shifted + 1 : shifted;
}

/** Lights up once in the first part of a round and rests for the remainder. */
export function twinkleOpacity(progress: number): number {
  'worklet';
  return progress >= 0.6 || progress <= 0 ? 0 : Math.sin((Math.PI * progress) / 0.6);
}
