/** A temporary file: put it somewhere with `moveFrom`, or discard it. */
export type Picture = { uri: string; width: number; height: number };

export type ImageStep =
  | { crop: { x: number; y: number; width: number; height: number } }
  /** A side that isn't given follows the other in proportion. */
  | { resize: { width?: number; height?: number } }
  /** Quarter turns, in degrees clockwise. */
  | { rotate: number };

export type ImageFormat = 'png' | 'jpeg';

/** `data` holds red, green, blue and alpha, one byte each, not premultiplied. */
export type Pixels = { width: number; height: number; data: Uint8Array | Uint8ClampedArray };

/** Sizes are pixels of the result, but for `window`. */
export type Backdrop = {
  /** The part that shows, in pixels of the picture. */
  window: { x: number; y: number; width: number; height: number };
  width: number;
  height: number;
  /** The standard deviation. */
  blur: number;
  veil: { color: 'black' | 'white'; opacity: number };
};

/** Sizes are pixels of the result, but for `source`. */
type Border = {
  /** The part that is taken, in pixels of the picture. */
  source: { x: number; y: number; width: number; height: number };
  width: number;
  height: number;
  /** Room on every side of that part, for the border and its shadow. */
  pad: number;
  /** How wide the white border is. */
  edge: number;
  shadow: { color: string; offsetY: number; blur: number };
};

/** Sizes are pixels of the result. */
export type Shape = {
  /** The result is a square with the whole picture in its middle. */
  side: number;
  /** How far the outline grows; the picture keeps as far from the edges. */
  grow: number;
  fill: string | Glitter;
};

export type Glitter = {
  /** Stretched over the square. */
  ground: Pixels;
  dots: readonly { color: string; radius: number; points: readonly (readonly [x: number, y: number])[] }[];
};

export type Images = {
  /** While there is a connection: browsers then add photos without one, too. */
  prepare: () => void;
  /** Takes the steps in order and writes the result; the given file stays as it is. */
  change: (
    uri: string,
    steps: ImageStep[],
    options: { format: ImageFormat; quality: number },
  ) => Promise<Picture>;
  sizeOf: (uri: string) => Promise<{ width: number; height: number }>;
  pixelsOf: (uri: string) => Promise<Pixels>;
  /** A calm JPEG to write on, opaque up to its edges. */
  backdrop: (uri: string, look: Backdrop) => Promise<Picture>;
  /** A PNG of what shows of a see-through picture, with a white border around it, like a punched sticker. */
  sticker: (uri: string, look: Border) => Promise<Picture>;
  /** Lays pictures over each other into a PNG: each as wide as that, and cut off below its height. */
  stack: (uris: readonly string[], size: { width: number; height: number }) => Promise<Picture>;
  /** The outline of a see-through picture, grown and filled: a small PNG as a data address. */
  shape: (uri: string, look: Shape) => Promise<string>;
};
