import { useLandscapeLayout } from './useLandscapeLayout';

/** The panel's share of the window's width. */
const SIDE_SHARE = 0.54;

/**
 * Returns the width of the panel to the right of a scene, such as the cat's room, in landscape; 0 in portrait, where
 * the panel is below the scene. It is always on the right, since scenes aren't mirrored.
 */
export const useSideWidth = (width: number): number =>
  useLandscapeLayout() ? Math.round(width * SIDE_SHARE) : 0;
