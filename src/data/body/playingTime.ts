import { twoDigits } from '@/app/runtime/twoDigits';

/** Of a recording, such as "3:07". */
export const playingTime = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;
