import type { ImageSourcePropType } from 'react-native';

export type TileGrid = { width: number; height: number; cols: number; rows: number };

export type TilesProps = TileGrid & {
  source: ImageSourcePropType;
  /** Where the first row lies; what is cut lies at the other edge. */
  anchor: 'top' | 'bottom';
  /** For each of the `pictureCount`, also when it fails. */
  onLoad?: () => void;
};
