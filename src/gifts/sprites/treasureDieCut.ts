import { treasureCell } from '@/gifts/catalogue/treasureCell';
import { loadGiftSheet } from './giftSheets';

/** The art's silhouette in white, `pad` pixels larger on every side, as a data address; null when it can't be drawn. */
export async function treasureDieCutDataUri(
  treasure: string,
  scale: number,
  pad: number,
): Promise<string | null> {
  const cell = treasureCell(treasure);
  const sheet = cell && (await loadGiftSheet(cell.sheet));
  if (!sheet) return null;
  const sides = [
    { x: pad, y: 0 },
    { x: -pad, y: 0 },
    { x: 0, y: pad },
    { x: 0, y: -pad },
  ];
  return sheet.paint({
    rect: cell.rect,
    scale,
    pad,
    layers: sides.map((side) => ({ ...side, color: 'white' })),
  });
}
