import type { PhotoFrameSpec } from './frameTypes';

// TODO: Frames made of things with a window, once their pictures are drawn; until then they show as plain frames.
export const OBJECT_FRAMES: Readonly<Record<string, PhotoFrameSpec>> = {};
