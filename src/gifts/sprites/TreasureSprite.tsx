import { View, type StyleProp, type ViewStyle } from 'react-native';
import { treasureCell } from '@/gifts/catalogue/treasureCell';
import { PixelSprite } from './PixelSprite';

type Props = {
  treasure: string;
  /** Points for one pixel of the drawing; whole ones. */
  scale: number;
  /** A white edge of so many points, outside of the treasure's own box. */
  edge?: number;
  /** Only the shape, in this color, for what isn't found yet. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** A treasure that lies still, as large as its drawing. Nothing for one that isn't in the catalogue. */
export function TreasureSprite({ treasure, scale, edge, color, style }: Props) {
  const cell = treasureCell(treasure);
  if (!cell) return null;
  const [, , width, height] = cell.rect;
  return (
    <View style={[{ width: width * scale, height: height * scale, direction: 'ltr' }, style]}>
      <PixelSprite cell={cell} scale={scale} edge={edge} color={color} />
    </View>
  );
}
