import type { SkCanvas } from '@shopify/react-native-skia';
import type { Keep } from '@/ui/canvas/Keep';
import type { Rgb } from '../../record/rgb';
import type { Box, Point } from '../layout/boxes';

/** A star as it stands at one moment. */
type ShownStar = Point & {
  /** 1 but for one that is picked or has just been born. */
  readonly size: number;
  /** One of those that were painted, but for the first moment of a new one. */
  readonly color: Rgb;
  /** How many stars it holds. */
  readonly inside: number;
};

export type ShownLink = {
  readonly key: string;
  readonly a: Point;
  readonly b: Point;
  /** How much of it has grown, from its first star. */
  readonly grown: number;
};

export type SkyMoment = {
  /** Of a breath, from 0 to 1. */
  readonly phase: number;
  readonly stars: readonly ShownStar[];
  readonly links: readonly ShownLink[];
  readonly isCrowded: boolean;
  /** Names that links pass. */
  readonly passed: readonly Box[];
};

/** How a theme draws stars and what joins them: painted once for all colours, and put together in each picture. */
export type StarArt<Kit> = {
  readonly bake: (colors: readonly Rgb[], resolution: number, keep: Keep) => Kit;
  /** A worklet. */
  readonly draw: (canvas: SkCanvas, kit: Kit, moment: SkyMoment) => void;
};
