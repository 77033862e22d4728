'worklet';

import { clamp } from '@/app/runtime/clamp';

/** The track starts and ends so far inside the band that can be touched. */
export const TRACK_INSET = 12;
/** The thumb's middle stays so far inside the track. */
const THUMB_REST = 9;

export const trackLength = (width: number): number => Math.max(1, width - 2 * TRACK_INSET);

/** The volume for a touch in a band of this width, in hundredths. */
export const sliderPosition = (x: number, width: number, rtl: boolean): number => {
  const along = rtl ? width - TRACK_INSET - x : x - TRACK_INSET;
  return Math.round(clamp(along / trackLength(width), 0, 1) * 100) / 100;
};

/** From the track's start to the thumb's middle. */
export const thumbAt = (volume: number, width: number): number => {
  const length = trackLength(width);
  return Math.max(THUMB_REST, Math.min(length - THUMB_REST, volume * length));
};

const SEND_EVERY_MS = 50;

type Sent = { value: number; at: number };

export const sentNow = (value: number): Sent => ({ value, at: Date.now() });

/** Silence begins and ends at once; other volumes follow the finger as fast as they can be heard. */
export const isSendDue = (last: Sent, next: number): boolean =>
  next > 0 !== last.value > 0 || Date.now() - last.at >= SEND_EVERY_MS;
