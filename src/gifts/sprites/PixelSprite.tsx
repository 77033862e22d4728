import { Image, PixelRatio, type ImageStyle, type StyleProp } from 'react-native';
import type { GiftCell } from '@/gifts/catalogue/treasureCell';
import { useGiftSheet } from './giftSheets';
import { paintSprite } from './paintSprite';
import { pixelSpriteBox } from './pixelSpriteBox';

type Props = {
  cell: GiftCell;
  /** Where the anchor pixel of the cell lies, in points. */
  x?: number;
  y?: number;
  /** Points for one pixel of the drawing; whole ones. */
  scale: number;
  mirror?: boolean;
  /** A white edge of so many points, outside of the cell's own box. */
  edge?: number;
  /** Only the shape, in this color. */
  color?: string;
  /** How much the picture is enlarged by a view around it. */
  zoom?: number;
  style?: StyleProp<ImageStyle>;
};

/** Pixel art with sharp pixels: an ordinary picture, painted once. Put it into a view that runs from left to right. */
export function PixelSprite({ cell, x = 0, y = 0, scale, mirror, edge = 0, color, zoom = 1, style }: Props) {
  const sheet = useGiftSheet(cell.sheet);
  if (!sheet) return null;
  const pixelRatio = PixelRatio.get();
  const box = pixelSpriteBox(cell, { x, y, scale, mirror, pixelRatio });
  const pixels = Math.ceil(box.scale * pixelRatio * zoom);
  const edgePixels = Math.round((edge * pixels) / box.scale);
  const pad = (edgePixels * box.scale) / pixels;
  return (
    <Image
      source={{ uri: paintSprite(sheet, cell, { scale: pixels, edge: edgePixels, color }) }}
      fadeDuration={0}
      style={[
        {
          position: 'absolute',
          left: box.x - pad,
          top: box.y - pad,
          width: box.width + 2 * pad,
          height: box.height + 2 * pad,
        },
        mirror && { transform: [{ scaleX: -1 }] },
        style,
      ]}
    />
  );
}
