import type { PictureSource } from '@/ui/art/picture';
import type { PieceShape } from '@/room/model/pieceBoxes';
import type { Picture } from '@/ui/art/picture';

/** The shop's shelves, in their order. */
export const ROOM_COLLECTION_IDS = [
  'bed',
  'seat',
  'table',
  'lamp',
  'rug',
  'mirror',
  'large-decor',
  'small-decor',
  'wall-decor',
  'wallpaper',
  'floor',
  'window',
] as const;
export type RoomCollectionId = (typeof ROOM_COLLECTION_IDS)[number];

/** How a piece can be obtained. Days are day keys. */
export type Piece = {
  id: string;
  /** Price in coins. */
  price: number;
  /** Whether it is never sold and only given as a reward. */
  rewardOnly?: true;
  /** The first day on which it is sold. */
  availableFrom?: string;
  /** First day of the season that the piece belongs to. */
  plusGiftFrom?: string;
};

export type RoomItem = Piece &
  PieceShape & {
    readonly source: PictureSource;
    collection: RoomCollectionId;
    /** Whether it can stand on another piece. */
    attachable?: true;
    /** Kind of lamp, if it glows at night. */
    role?: 'floor-lamp' | 'table-lamp';
    /** Centre of its glow, as fractions of the piece from the upper left corner. */
    lampAnchor?: { x: number; y: number };
  };

/** Slots of the wardrobe. `order` stacks garments from back to front, around the body at `BASE_BODY_Z`. */
export const WARDROBE_SLOTS = [
  { id: 'wings', order: 10 },
  { id: 'top', order: 30 },
  { id: 'onesie', order: 40 },
  { id: 'neck', order: 50 },
  { id: 'headgear', order: 60 },
  { id: 'hand', order: 70 },
] as const;
export const BASE_BODY_Z = 20;
export type WardrobeSlotId = (typeof WARDROBE_SLOTS)[number]['id'];

export type Garment = Piece & {
  slot: WardrobeSlotId;
  /** Slots that can't be used beside it. */
  alsoCovers?: readonly WardrobeSlotId[];
  layers: readonly { readonly source: PictureSource; z?: number }[];
  tile: Picture;
};

/** A wall or a floor repeats its picture, a window shows it once in each opening. */
export type SurfaceUnit = {
  id: string;
  width: number;
  height: number;
  readonly source: PictureSource;
  /** White picture of the glass, tinted with the colour of the sky. */
  readonly glass?: PictureSource;
};

/** The units of one surface, with what is sold when and for how much. */
export type SurfaceLine = {
  starterId: string;
  units: readonly SurfaceUnit[];
  /** Price to ids. */
  rungs: Readonly<Record<string, readonly string[]>>;
  /** First day of sale to ids. */
  availableFrom: Readonly<Record<string, readonly string[]>>;
  /** First day of their season to ids. */
  plusGiftFrom: Readonly<Record<string, readonly string[]>>;
};

export type RoofShape = 'chimney' | 'scalloped' | 'heart-cottage' | 'night-gable' | 'fairy-lights-gable';
export type Roof = Piece & { shape: RoofShape; colors: Readonly<Record<string, string>> };

/** Presents of the seasons by their first day: pieces for everybody who joins, and roofs to choose one from. */
export type SeasonGifts = Readonly<
  Record<string, { joinGifts: readonly string[]; roofPicks: readonly string[] }>
>;

export type MilestoneTrack = 'days' | 'firsts' | 'practice' | 'hidden';
export type MilestoneDef = {
  id: string;
  track: MilestoneTrack;
  ladder?: 'days' | 'thanks' | 'questions';
  /** Count at which the milestone is reached. */
  target: number;
  coins: number;
  items: readonly string[];
  hidden: boolean;
};
