import { clamp } from '@/app/runtime/clamp';
import { isPositive } from '../../itemParts';
import type { ItemFields } from '../../types';
import { DRAWN_FRAMES } from './drawnFrames';
import type { FrameLayout, PhotoFrameSpec } from './frameTypes';
import { OBJECT_FRAMES } from './objectFrames';
import { ribbonOvalFrame } from './ribbonOvalFrame';

/** The names are stored in entries. */
export const PHOTO_FRAMES: Readonly<Record<string, PhotoFrameSpec>> = {
  ...DRAWN_FRAMES,
  ribbonOval: { layout: ribbonOvalFrame },
  ...OBJECT_FRAMES,
};

const PLAIN_FRAME = 'basic';

/** A frame of another version of the app shows as a plain one. */
export function resolvePhotoFrame(id: unknown): PhotoFrameSpec {
  const known = typeof id === 'string' && Object.hasOwn(PHOTO_FRAMES, id) ? id : PLAIN_FRAME;
  return PHOTO_FRAMES[known] ?? resolvePhotoFrame(PLAIN_FRAME);
}

/** Very long or tall photos are cropped, so that every frame keeps room for its window. */
export const drawnAspect = (photoWidth: unknown, photoHeight: unknown): number =>
  isPositive(photoWidth) && isPositive(photoHeight) ? clamp(photoWidth / photoHeight, 0.5, 2) : 1;

export const photoItemLayout = ({ frame, photoWidth, photoHeight }: ItemFields): FrameLayout =>
  resolvePhotoFrame(frame).layout(drawnAspect(photoWidth, photoHeight));

/** The pictures that a layout draws, each once. */
export const frameArtIn = ({ under, over }: FrameLayout): string[] => [
  ...new Set([...under, ...over].flatMap((part) => (part.type === 'art' ? [part.art] : []))),
];
