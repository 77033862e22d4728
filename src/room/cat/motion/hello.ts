import { HELLO_FRAMES, type HelloFrame } from '../characterArt';

const FRAME_MS = 130;
const WAVES = 4;

/** How long it takes the cat to wave four times. It also hops twice at the beginning. */
export const HELLO_MS = WAVES * HELLO_FRAMES.length * FRAME_MS;
/** When each frame begins, in ms after the start of the wave. */
export const HELLO_EDGES = Array.from({ length: HELLO_MS / FRAME_MS }, (_, i) => i * FRAME_MS);

export const helloFrame = (ms: number): HelloFrame =>
  HELLO_FRAMES[Math.floor(Math.max(ms, 0) / FRAME_MS) % HELLO_FRAMES.length] ?? 'nollo-hi-1';
