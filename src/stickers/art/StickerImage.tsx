import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { useStickerSource } from '@/stickers/catalog/load/catalogArt';
import type { StickerRecord } from '@/stickers/catalog/records';

/** Draws a sticker of the catalog. */
export function StickerImage(props: {
  stickerObj: StickerRecord | null | undefined;
  style?: StyleProp<ImageStyle>;
  tintColor?: string;
  blurRadius?: number;
}) {
  const { stickerObj, ...image } = props;
  const source = useStickerSource(stickerObj);
  return source && <Image source={source} resizeMode="contain" {...image} />;
}
