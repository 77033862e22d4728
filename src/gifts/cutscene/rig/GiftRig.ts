import type { Point } from '@/data/items/types';
import type { FriendId } from '@/gifts/catalogue/friends';
import type { FrameInfo, FriendRig, Rect, Size } from '@/gifts/catalogue/types';

/** The sheets of a visit: the friend's poses, its treasures, and what rises above it. */
export type CutsceneSheet = 0 | 1 | 2;

/** One drawing of a pose, in pixels from the corner of the friend's frame. */
export type RigLayer = Point & {
  sheet: CutsceneSheet;
  rect: Rect;
  mirror: boolean;
  treasure: boolean;
};

export type Print = { sheet: CutsceneSheet; rect: Rect; every?: number; offset?: number };

/** What drawing a visit needs of the friend, as plain data. */
export type PlanRig = {
  size: Size;
  ground: number;
  pad: readonly [x: number, y: number];
  /** Where the friend stands in the pose by which all others are placed. */
  ref: Point;
  treasure: Rect;
  anchors: Readonly<Record<string, Point>>;
  /** By `layerKey`. */
  layers: Readonly<Record<string, readonly RigLayer[]>>;
  print: Print;
  leaf: (Point & { rect: Rect }) | null;
  fx: { heart: Rect; sparkle: Rect; zzz: Rect; shadow: Rect };
  fxAt: Readonly<Record<string, Point>>;
  /** Poses in which it doesn't stand on the page. */
  airborne: readonly string[];
  crawlV: number;
};

/** A friend with one of its treasures. */
export type GiftRig = Pick<FriendRig, 'size' | 'ground' | 'pad' | 'slot'> & {
  friend: FriendId;
  /** The treasure's size in pixels. */
  ow: number;
  oh: number;
  ref: Point;
  frameInfo: (name: string) => FrameInfo;
  hasFrame: (name: string) => boolean;
  anchor: (name: string) => Point;
  /** From back to front. */
  layers: (name: string, mirror: boolean, carry: boolean) => readonly RigLayer[];
  toPlanRig: (frames: Iterable<string>) => PlanRig;
};
