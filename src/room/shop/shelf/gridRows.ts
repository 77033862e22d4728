import { GRID_GAP } from '@/room/tiles/grid';

/** From the grid's top edge to its first row, and from its last one to the end. */
export const GRID_TOP = 12;
export const GRID_END = 16;

/** A large window of rows, so that a flick rarely meets one that isn't drawn. */
export const SHELF_WINDOW = { initialRows: 5, rowsPerBatch: 3, screens: 3 };

/** How far to scroll until the row of a tile is the first one. */
export const shelfOffsetOfTile = (index: number, columns: number, size: number): number =>
  (size + GRID_GAP) * Math.floor(index / Math.max(1, columns));

/** Where a row lies, without measuring it. No gap follows the last one. */
export const rowLayout = (row: number, count: number, columns: number, size: number) => ({
  index: row,
  offset: GRID_TOP + row * (size + GRID_GAP),
  length: row === Math.ceil(count / columns) - 1 ? size : size + GRID_GAP,
});
