import type { StarPicture } from './layout/starPicture';
import type { GraphCamera } from './useGraphCamera';

export type UniverseStarsProps = {
  picture: StarPicture;
  camera: GraphCamera;
  height: number;
  /** The stars are there, or won't come. */
  onStands: () => void;
};
