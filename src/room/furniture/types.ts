import type { ReactNode } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** Somebody or something that is drawn in the room by its depth. */
export type RoomOccupant = {
  id: string;
  /** How far back it stands: 0 is the front edge of the floor. */
  y: number;
  /** Lies on the floor; others stand on it. */
  flat?: boolean;
  /** Stands before others of the same depth. */
  front?: boolean;
  node: ReactNode;
  /** What stands on it, drawn right after it. */
  children?: readonly RoomOccupant[];
};

/** A place on the screen where a dragged piece is put away. Without a width it isn't shown. */
export type DropBox = { x: number; y: number; width: number; height: number };

/** What all pieces of a room tell each other while a finger moves them. Each clears only what names it. */
export type FurnitureSignals = {
  /** The piece that the selection mark follows, and where its middle and its top are. */
  markId: SharedValue<string>;
  markX: SharedValue<number>;
  markTop: SharedValue<number>;
  /** The piece or cat under the finger: the room doesn't pan meanwhile. */
  dragId: SharedValue<string>;
  /** The dragged piece on which others stand, and how far it has come. */
  hostId: SharedValue<string>;
  hostX: SharedValue<number>;
  hostY: SharedValue<number>;
  /** All places show where the piece under the finger could stand. */
  revealing: SharedValue<boolean>;
  /** Index of the place on which the dragged piece would land; -1 is the floor. */
  hint: SharedValue<number>;
  overBin: SharedValue<boolean>;
  overStore: SharedValue<boolean>;
  /** The piece that a long press holds, and how far the press has come. */
  holdId: SharedValue<string>;
  holdX: SharedValue<number>;
  holdTop: SharedValue<number>;
  hold: SharedValue<number>;
  /** The bin and the store, in this order. */
  dropBoxes: SharedValue<readonly DropBox[]>;
};
