import type { LeafShape } from './leafShapes';

/** The strip of ground before the house, in points. */
export type YardBox = { width: number; height: number };
/** From where to where something grows, in points across the yard. */
export type GrowthSpan = readonly [start: number, end: number];

/** `x` and `y` are parts of the yard: a tuft stands there, a leaf has its middle there. */
export type TuftPlacement = { x: number; y: number; size: number };
export type LeafPlacement = TuftPlacement & { angle: number; shape: LeafShape };
