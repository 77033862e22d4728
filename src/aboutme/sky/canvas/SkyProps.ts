import type { Rgb } from '../../record/rgb';
import type { Box, Point } from '../layout/boxes';
import type { AboutMeCamera } from '../useAboutMeCamera';

export type SkyStar = {
  readonly id: string;
  readonly text: string;
  readonly color: Rgb;
  /** How many stars it holds. */
  readonly inside: number;
};
type SkyLink = { readonly a: string; readonly b: string };

export type SkyProps = {
  width: number;
  height: number;
  camera: AboutMeCamera;
  stars: readonly SkyStar[];
  positions: ReadonlyMap<string, Point>;
  links: readonly SkyLink[];
  /** Stars inside a star are drawn larger. */
  size?: number;
  /** Where names are written, in the sky's own measure. */
  names?: readonly Box[];
  /** It stands out from the others. */
  pickedId?: string | null;
};
