import { Image } from 'react-native';

/** Shown until the photo can be drawn as a sticker. It has the size and the corners that the sticker begins with. */
export const PalePhoto = ({ uri, size }: { uri: string; size: number }) => (
  <Image
    source={{ uri }}
    style={{
      width: 0.92 * size,
      height: 0.92 * size,
      margin: 0.04 * size,
      borderRadius: 0.16 * size,
      opacity: 0.4,
    }}
  />
);
