import { lockArt } from '@/ui/art/lock.generated';
import type { Picture } from '@/ui/art/picture';

export type PinPose = 'enter' | 'create' | 'error';

const PIN_ART: Record<PinPose, Picture> = {
  enter: lockArt['nollo/nollo-pin-key'],
  create: lockArt['nollo/nollo-pin-cheer'],
  error: lockArt['nollo/nollo-pin-masked'],
};
const PIN_ART_WINTER: Record<PinPose, Picture> = {
  enter: lockArt['nollo/nollo-pin-winter-key'],
  create: lockArt['nollo/nollo-pin-winter-cheer'],
  error: lockArt['nollo/nollo-pin-winter-masked'],
};

const isPinWinter = (date: Date): boolean => [11, 0, 1].includes(date.getMonth());

/** Returns the art for a date. In winter, the cat wears a scarf and hops to keep warm. */
export const pinArtOn = (date = new Date()) =>
  isPinWinter(date) ? { art: PIN_ART_WINTER, hops: true } : { art: PIN_ART, hops: false };

export const pinPictures = () => Object.values(pinArtOn().art).map(({ source }) => source);
