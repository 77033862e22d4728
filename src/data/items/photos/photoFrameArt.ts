import type { Picture } from '@/ui/art/picture';

// TODO: The pictures of frames, once they are drawn; until then frames show without their decorations.
export const PHOTO_FRAME_ART: Readonly<Record<string, Picture>> = {};

/** Width by height of a decoration. */
export const photoFrameArtRatio = (art: 'cordBow' | 'airmailStamp'): number =>
  ({ cordBow: 1.2, airmailStamp: 1.25 })[art];
