/** Round bodies in a box, told by their index; a body is inside while its whole circle is. */
export type JarWorld = {
  count: number;
  radius: number;
  width: number;
  height: number;
  xs: number[];
  ys: number[];
  /** Points per second. */
  vxs: number[];
  vys: number[];
  /** Radians. */
  angles: number[];
  avs: number[];
  gravityFactors?: number[];
  landing?: JarLandingWatch;
};

/** Which new bodies still fall. */
export type JarLandingWatch = {
  /** The highest speed of the fall; -1 for a body that isn't watched. */
  peaks: number[];
  steps: number[];
  /** Where each body was a step ago, NaN at first. */
  xs: number[];
  ys: number[];
  watching: number;
};

/** One sticker in a jar; samples have negative ids. */
export type JarBody = { id: number; moodId: number };

/** The box in which the stickers move. */
export type JarBounds = { width: number; height: number; radius: number };

/** A pile to begin with, and whose bodies lie in it. */
export type JarSeed = { world: JarWorld; ids: number[] };

/** In points per second squared, under which every pile comes to rest. */
export const JAR_REST_GRAVITY = 1400;
