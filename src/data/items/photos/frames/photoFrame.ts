import { itemOfKind, newlyPlaced } from '@/data/items/itemParts';
import type { FrameLayout } from '@/data/items/photos/frames/frameTypes';
import { resolvePhotoFrame } from '@/data/items/photos/frames/photoFrames';
import type { ItemFields, PageItemOf, Point } from '@/data/items/types';

/** The photo for which a frame is laid out while it holds none. */
const EMPTY_FRAME_ASPECT = 0.8;
/** How long a photo fades in once it has loaded. */
export const PHOTO_FADE_MS = 180;

/** The frames that only the cold months bring. */
export const HOLIDAY_FRAME_IDS = [
  'objectHolidayGingerbread',
  'objectHolidayVelvetDoily',
  'objectHolidayAntiqueGold',
  'objectHolidayWreath',
  'objectHolidayGiftTag',
  'objectHolidayAirmail',
  'objectHolidayMistletoeOval',
] as const;

/** A frame that waits for its photo. */
export const photoFrameItem = (value: unknown): PageItemOf<'photoFrame'> | null =>
  itemOfKind(value, 'photoFrame');

export const newPhotoFrame = (frame: string, position: Point, authoredContentWidth: number) => ({
  kind: 'photoFrame' as const,
  frame,
  ...newlyPlaced(position, authoredContentWidth),
});

export const photoFrameLayout = ({ frame }: ItemFields): FrameLayout =>
  resolvePhotoFrame(frame).layout(EMPTY_FRAME_ASPECT);
