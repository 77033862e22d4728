import type { ImageSourcePropType } from 'react-native';
import {
  BASIC_MOOD_STICKERS,
  CAT_FRIEND_MOOD_STICKERS,
  CAT_MOOD_STICKERS,
} from '@/moods/stickers/moodStickers';
import { SPECIAL_STICKERS } from './specialStickers';

export type StickerRecord = {
  id: number;
  /** A built-in picture, or the path of catalog art unpacked on the device. */
  readonly fileName: ImageSourcePropType | string;
  fromServer?: boolean;
};

// TODO: the catalog's data file adds its stickers behind the built-in ones.
const stickers = new Map<number, StickerRecord>(
  [...CAT_MOOD_STICKERS, ...BASIC_MOOD_STICKERS, ...CAT_FRIEND_MOOD_STICKERS, ...SPECIAL_STICKERS].map(
    (record) => [record.id, record],
  ),
);

export const findStickerFromId = (id: number | null | undefined): StickerRecord | undefined =>
  id ? stickers.get(id) : undefined;
