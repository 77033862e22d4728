'worklet';
import { clamp } from '@/app/runtime/clamp';
import type { RoomMetrics } from './roomDesign';

/** A place on a piece where others can stand: across in parts of the piece, up in design units. */
export type AttachSurface = { id: string; x: number; y: number; width: number; maxItems?: number };

/** What placing needs to know of an item. */
export type PieceShape = {
  width: number;
  height: number;
  zone?: 'wall';
  attachSurfaces?: readonly AttachSurface[];
  /** Only one piece of a group stands in a room. */
  exclusive?: string;
  /** Lies on the floor; others stand on it. */
  flat?: true;
};

/** In points; `bottom` is measured up from the lower edge of the room. */
export type PieceBox = { left: number; bottom: number; width: number; height: number };
type Spot = { x: number; y: number };
/** Half the width of a piece in parts of the room, and for wall pieces the height in parts of the wall. */
export type PieceSize = { halfWidth: number; wallHeight?: number };

export function pieceSizeIn(room: RoomMetrics, item: PieceShape): PieceSize {
  const halfWidth = room.width > 0 ? (item.width * room.scale) / room.width / 2 : 0;
  if (item.zone !== 'wall') return { halfWidth };
  const wall = room.height - room.floor;
  return { halfWidth, wallHeight: wall > 0 ? (item.height * room.scale) / wall : 0 };
}

/** Nothing hangs over an edge; what is too large stands in the middle. */
export function clampSpot({ x, y }: Spot, { halfWidth, wallHeight }: PieceSize): Spot {
  return {
    x: clamp(x, Math.min(halfWidth, 0.5), Math.max(1 - halfWidth, 0.5)),
    y: clamp(y, 0, wallHeight === undefined ? 1 : Math.max(1 - wallHeight, 0)),
  };
}

function boxAt(spot: Spot, item: PieceShape, room: RoomMetrics, from: number, band: number): PieceBox {
  const { x, y } = clampSpot(spot, pieceSizeIn(room, item));
  const width = item.width * room.scale;
  return {
    left: x * room.width - width / 2,
    bottom: from + y * band,
    width,
    height: item.height * room.scale,
  };
}

export const resolvePlacement = (spot: Spot, item: PieceShape, room: RoomMetrics): PieceBox =>
  boxAt(spot, { ...item, zone: undefined }, room, 0, room.floor);

export const resolveWallPlacement = (spot: Spot, item: PieceShape, room: RoomMetrics): PieceBox =>
  boxAt(spot, { ...item, zone: 'wall' }, room, room.floor, room.height - room.floor);

/** The surface is already mirrored when its piece is. */
export function resolveAttached(
  { t }: { t: number },
  item: PieceShape,
  parent: PieceBox,
  surface: AttachSurface,
  room: RoomMetrics,
): PieceBox {
  const length = surface.width * parent.width;
  const centre = parent.left + (surface.x - surface.width / 2) * parent.width + length * clamp(t, 0, 1);
  const width = item.width * room.scale;
  return {
    left: centre - width / 2,
    bottom: parent.bottom + surface.y * room.scale,
    width,
    height: item.height * room.scale,
  };
}
