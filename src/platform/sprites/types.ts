import type { BuiltInFile } from '../assets';

export type Layer = {
  /** Pixels of the result that the drawing is moved by. */
  x: number;
  y: number;
  /** Fills its shape. */
  color?: string;
};

/** One drawing of a sheet, each of its pixels a block of `scale` × `scale`. */
type Sprite = {
  rect: readonly [x: number, y: number, width: number, height: number];
  scale: number;
  /** Room on every side, in pixels of the result. */
  pad: number;
  /** From back to front. */
  layers: readonly Layer[];
};

export type SpriteSheet = {
  /** The address of a PNG that any picture can show, there at once. */
  paint: (sprite: Sprite) => string;
};

/** Rejects when the sheet can't be read. */
export type OpenSpriteSheet = (file: BuiltInFile) => Promise<SpriteSheet>;
