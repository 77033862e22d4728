import type { Shape, View } from '../model/shapes.ts';

export type Entry = {
  /** In points, of its largest use. */
  size: [width: number, height: number];
  /** What to draw, for whoever does it. */
  brief?: string;
  /** Widths in points at which people mostly see it: the sheets show both, and the outline alone. */
  seen?: [large: number, small: number];
  /** Left out, a plain tinted shape stands in. */
  draw?: () => Shape;
  /** The part of the drawing that fills the picture; left out, the whole drawing is fitted into it. */
  view?: View;
  /** It stands on y = 0 around x = 0 and fills this box; the ink line may lie outside. */
  box?: [width: number, height: number];
  /** It repeats without a seam. */
  tile?: boolean;
  /** Where a fitted drawing rests; in the middle unless told otherwise. */
  stand?: 'middle' | 'bottom';
  /** Path data: only this piece of the picture is kept. The renderer draws small clips of large drawings wrongly. */
  cut?: string;
  /** Pixels for each point: 3 unless told otherwise. */
  density?: number;
  /** Large soft pictures, whose loss nobody sees. */
  soft?: boolean;
  /** Flat colours alone: it is written with a palette, a third smaller. */
  flat?: boolean;
  /** A moving picture: `draw` is given the time from 0 to 1, once round. */
  moving?: { frames: number; perSecond?: number; once?: boolean; draw: (time: number) => Shape };
  /** Its transparent window, as the app's photo frames need it, is measured. */
  window?: 'rect' | 'ellipse' | { path: string };
  /** Drawn pixel by pixel, one unit each, and shown enlarged by whole numbers. */
  pixels?: {
    /** The app cuts it out in white. */
    edge?: boolean;
    /** What is wrong with its size. */
    fault?: string;
  };
  /** Whatever else code needs to know about the picture. */
  data?: Record<string, unknown>;
};

/** Drawings by their id in the catalogue. */
export type Drawings = Record<string, () => Shape>;

/** Pictures by their path under assets/. */
export type Family = Record<string, Entry>;
