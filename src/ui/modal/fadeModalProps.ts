import { FADE_IN_POSE, FADE_OUT_POSE, MODAL_FADE_IN_MS, MODAL_FADE_OUT_MS } from './modalMotion';

export { MODAL_FADE_IN_MS, MODAL_FADE_OUT_MS };

const AT_REST = { opacity: 1, scale: 1 };

/** Gives a modal that brings its own motion the same fade. */
export const FADE_MODAL_PROPS = {
  animationIn: { from: FADE_IN_POSE, to: AT_REST },
  animationOut: { from: AT_REST, to: FADE_OUT_POSE },
  animationInTiming: MODAL_FADE_IN_MS,
  backdropTransitionInTiming: MODAL_FADE_IN_MS,
  animationOutTiming: MODAL_FADE_OUT_MS,
  backdropTransitionOutTiming: MODAL_FADE_OUT_MS,
  useNativeDriver: true,
  useNativeDriverForBackdrop: true,
} as const;
