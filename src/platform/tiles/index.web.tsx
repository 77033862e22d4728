import { Image } from 'react-native';
import type { TileGrid, TilesProps } from './types';

/**
 * Returns 1 unless the grid is empty: `Tiles` repeats a single image as a CSS background, since forty separate images
 * would delay the first screen.
 */
export const countTileImages = ({ cols, rows }: TileGrid): number => Math.min(1, cols * rows);

export function Tiles({ source, width, height, cols, anchor, onLoad }: TilesProps) {
  const address = Image.resolveAssetSource(source)?.uri;
  if (!address || cols === 0) return null;
  return (
    <div
      aria-hidden
      style={{
        position: 'absolute',
        inset: 0,
        background: `url("${address}") left ${anchor} / ${width}px ${height}px`,
      }}
    >
      <img src={address} alt="" onLoad={onLoad} onError={onLoad} style={{ display: 'none' }} />
    </div>
  );
}
