import type { Rect, Size } from '../../types';

export type FrameShadow = 'soft' | 'faint';

/** Something painted under or over the photo. */
export type FramePart =
  | (Rect & { type: 'rect'; radius: number; fill: string; shadow?: FrameShadow; opacity?: number })
  | { type: 'circle'; cx: number; cy: number; r: number; fill: string }
  | (Rect & {
      type: 'dashedRect';
      radius: number;
      stroke: string;
      strokeWidth: number;
      dash: readonly [length: number, gap: number];
    })
  /** The outline, drawn in its view box, is stretched over `box`. */
  | { type: 'path'; d: string; viewBox: Size; box: Rect; fill: string; shadow?: FrameShadow }
  /** A picture fitted into its box around (cx, cy) and turned about that point, in degrees. */
  | (Size & { type: 'art'; art: string; cx: number; cy: number; rotation: number });

export type PhotoClip =
  | { type: 'rect'; radius: number }
  /** An outline in a square of `viewBox` units, stretched over the photo. */
  | { type: 'path'; d: string; viewBox: number };

export type FrameLayout = {
  size: Size;
  /** Where the photo shows; it covers the window, cropped around its middle. */
  photo: Rect;
  photoRadius: number;
  photoClip: PhotoClip;
  /** The area of the caption. */
  overlay: Rect;
  /** Painted before the photo, the lowest first. */
  under: FramePart[];
  /** Painted after it. */
  over: FramePart[];
};

export type PhotoFrameSpec = {
  /** For a photo of this width-to-height ratio. */
  layout: (aspect: number) => FrameLayout;
};
