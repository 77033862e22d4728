export const ALBUM_GRID_GAP = 2;

const LARGEST_CELL = 200;
const FEWEST_COLUMNS = 3;

export function getAlbumGridLayout(width: number): { columns: number; cell: number } {
  const inner = width - 2 * ALBUM_GRID_GAP;
  const columns = Math.max(
    FEWEST_COLUMNS,
    Math.ceil((inner + ALBUM_GRID_GAP) / (LARGEST_CELL + ALBUM_GRID_GAP)),
  );
  const cell = Math.min((inner - ALBUM_GRID_GAP * (columns - 1)) / columns, LARGEST_CELL);
  return { columns, cell };
}
