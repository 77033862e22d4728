import { useLowWindow } from './useLowWindow';

/** Of the window's width. */
const SHARE = 0.54;

/**
 * In low windows, what else lies below a stage stands at its right: so wide, and 0 elsewhere. Stages aren't mirrored,
 * hence that is its place in every direction of reading.
 */
export const useSideWidth = (width: number): number => (useLowWindow() ? Math.round(width * SHARE) : 0);
