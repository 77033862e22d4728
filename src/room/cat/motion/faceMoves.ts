import type { FaceFrame } from '../characterArt';

/** Which frames lie on the still face, and for how long. Eyes, ears and mouth don't touch, so they may change together. */
export type FaceStep = { frames: readonly FaceFrame[]; ms: number };

const BLINK: FaceStep = { frames: ['blink'], ms: 120 };
const earFlick = (side: 'left' | 'right'): FaceStep[] => [
  { frames: [`ear-${side}-1`], ms: 70 },
  { frames: [`ear-${side}-2`], ms: 110 },
  { frames: [`ear-${side}-1`], ms: 70 },
];

export const FACE_MOVES = {
  blink: [BLINK],
  blinkTwice: [BLINK, { frames: [], ms: 110 }, BLINK],
  leftEar: earFlick('left'),
  rightEar: earFlick('right'),
  earsInTurn: [...earFlick('left'), { frames: [], ms: 60 }, ...earFlick('right')],
  smile: [
    { frames: ['mouth-smile-1'], ms: 500 },
    { frames: ['mouth-smile-1', 'blink'], ms: 160 },
    { frames: ['mouth-smile-1'], ms: 900 },
  ],
  ponder: [
    { frames: ['mouth-pout-1'], ms: 700 },
    { frames: ['mouth-pout-1', 'blink'], ms: 140 },
    { frames: ['mouth-pout-1'], ms: 500 },
  ],
  yawn: [
    { frames: ['mouth-pout-2'], ms: 120 },
    { frames: ['mouth-open', 'blink'], ms: 800 },
    { frames: ['mouth-pout-2', 'blink'], ms: 160 },
  ],
} satisfies Record<string, readonly FaceStep[]>;
export type FaceMove = keyof typeof FACE_MOVES;

/** The side that was touched answers with its ear. */
export const tapFace = (side: 'left' | 'right'): FaceStep[] => [
  { frames: [`ear-${side}-1`, 'blink', 'mouth-smile-1'], ms: 90 },
  { frames: [`ear-${side}-2`, 'blink', 'mouth-smile-2'], ms: 150 },
  { frames: [`ear-${side}-1`, 'mouth-smile-2'], ms: 160 },
  { frames: ['mouth-smile-1'], ms: 200 },
];

/** Out of a hundred moves. */
const CHANCES: readonly (readonly [FaceMove, number])[] = [
  ['blink', 48],
  ['blinkTwice', 10],
  ['leftEar', 11],
  ['rightEar', 11],
  ['earsInTurn', 5],
  ['smile', 9],
  ['ponder', 4],
  ['yawn', 2],
];
const FIRST_MS = 450;
const LEAST_MS = 1500;
const MOST_MS = 3600;

/** The first blink comes at once: the cat is awake. A calm face only blinks. */
export function nextFaceMove(
  previous: FaceMove | null,
  random: number,
  calm: boolean,
): { beat: FaceMove; delayMs: number } {
  if (previous === null) return { beat: 'blink', delayMs: FIRST_MS };
  const lasting = FACE_MOVES[previous].reduce((sum, { ms }) => sum + ms, 0);
  // The same number chooses the move and, by its finer part, the wait.
  const wait = LEAST_MS + ((random * 97) % 1) * (MOST_MS - LEAST_MS);
  return { beat: calm ? 'blink' : moveAt(random * 100), delayMs: lasting + wait };
}

function moveAt(place: number): FaceMove {
  let upTo = 0;
  for (const [move, chance] of CHANCES) {
    upTo += chance;
    if (place < upTo) return move;
  }
  return 'blink';
}
