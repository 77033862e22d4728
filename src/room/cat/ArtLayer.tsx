import { Image, type ImageSourcePropType } from 'react-native';
import { useRoomArtMissed } from '@/room/scene/artGate';
import { NOLLO_CANVAS_OVERSCAN } from './characterArt';

/** A picture on the cat's canvas, which lies around the middle of its box. */
export function ArtLayer({
  source,
  size,
  opacity = 1,
  onLoad,
}: {
  source: ImageSourcePropType;
  size: number;
  opacity?: number;
  onLoad?: () => void;
}) {
  const miss = useRoomArtMissed();
  const canvas = size * NOLLO_CANVAS_OVERSCAN;
  const offset = -(canvas - size) / 2;
  return (
    <Image
      source={source}
      style={{
        position: 'absolute',
        left: offset,
        top: offset,
        width: canvas,
        height: canvas,
        opacity,
      }}
      resizeMethod="resize"
      resizeMultiplier={2}
      fadeDuration={0}
      onLoad={onLoad}
      onError={() => {
        miss?.();
        onLoad?.();
      }}
      aria-hidden
    />
  );
}
