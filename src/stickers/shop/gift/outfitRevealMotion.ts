import { EASE_IN_OUT, EASE_OUT, track } from '@/ui/motion/keyframes/keyframes';
import type { LayerMotion } from './giftMotion';

/** The card that shows the clothes a gift held, and the words under it. */
export const REVEAL_MS = 1100;

export const REVEAL_CARD = {
  opacity: track([0, 0], [160, 1]),
  translateY: track([0, 70, EASE_OUT], [420, -8, EASE_IN_OUT], [640, 0]),
  rotate: track([0, -0.14, EASE_OUT], [420, 0.03, EASE_IN_OUT], [640, 0]),
  scale: track([0, 0.6, EASE_OUT], [420, 1.05, EASE_IN_OUT], [640, 1]),
} satisfies LayerMotion;

export const REVEAL_COPY = {
  opacity: track([520, 0], [860, 1]),
  translateY: track([520, 16, EASE_OUT], [980, 0]),
} satisfies LayerMotion;
