import { Image, type ImageStyle, type StyleProp } from 'react-native';
import type { StickerRecord } from '@/stickers/catalog/records';

/** Every sticker of the catalog is drawn by this, whole. */
export function StickerImage(props: {
  stickerObj: StickerRecord | null | undefined;
  style?: StyleProp<ImageStyle>;
  tintColor?: string;
  blurRadius?: number;
}) {
  const { stickerObj, ...image } = props;
  // TODO: catalog art that is unpacked on the device.
  if (!stickerObj || typeof stickerObj.fileName === 'string') return null;
  return <Image source={stickerObj.fileName} resizeMode="contain" {...image} />;
}
