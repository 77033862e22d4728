import { GIFT_SHEETS, sheetSize, treasureCell } from '@/gifts/catalogue/treasureCell';
import { treasureDieCutDataUri } from '@/gifts/sprites/treasureDieCut';
import { DIE_CUT_PAD } from '@/data/items/pageSizes';
import { exportedPlacement, textOf } from '../itemParts';
import { pageItemAssetToken } from '../pageItemTokens';
import type { PageItem, PageItemKindSpec } from '../types';
import { isWaitingToPlace, TREASURE_ART_SCALE, TREASURE_SIZE } from './treasure';

export const TREASURE_KIND: PageItemKindSpec = {
  size: () => TREASURE_SIZE,
  files: () => [],
  mirrorsTilt: true,
  forExport(item) {
    const treasure = textOf(item.treasure);
    const html = treasureExportHtml(item);
    const sheet = GIFT_SHEETS[treasureCell(treasure)?.sheet ?? '']?.source;
    if (isWaitingToPlace(item) || !html || !sheet) return null;
    const dieCut = async () => (await treasureDieCutDataUri(treasure, TREASURE_ART_SCALE, DIE_CUT_PAD)) ?? '';
    return { ...exportedPlacement(item), size: TREASURE_SIZE, html, htmlAssets: [sheet, dieCut] };
  },
};

/** Null for a treasure that isn't in the catalogue. */
function treasureExportHtml({ treasure }: PageItem): string | null {
  const cell = treasureCell(textOf(treasure));
  if (!cell) return null;
  const scale = TREASURE_ART_SCALE;
  const [x, y, cellWidth, cellHeight] = cell.rect;
  const [sheetWidth, sheetHeight] = sheetSize(cell.sheet);
  const width = cellWidth * scale;
  const height = cellHeight * scale;
  const left = (TREASURE_SIZE.width - width) / 2;
  const top = (TREASURE_SIZE.height - height) / 2;
  const outline = [
    'position:absolute',
    `left:${left - DIE_CUT_PAD}px`,
    `top:${top - DIE_CUT_PAD}px`,
    `width:${width + 2 * DIE_CUT_PAD}px`,
    `height:${height + 2 * DIE_CUT_PAD}px`,
    `background-image:url('${pageItemAssetToken(1)}')`,
    'background-size:100% 100%',
    'background-repeat:no-repeat',
    'image-rendering:pixelated',
  ];
  const art = [
    'position:absolute',
    `left:${left}px`,
    `top:${top}px`,
    `width:${width}px`,
    `height:${height}px`,
    `background-image:url('${pageItemAssetToken(0)}')`,
    `background-size:${sheetWidth * scale}px ${sheetHeight * scale}px`,
    `background-position:${-x * scale}px ${-y * scale}px`,
    'background-repeat:no-repeat',
    'image-rendering:pixelated',
  ];
  const box = `position:relative;width:${TREASURE_SIZE.width}px;height:${TREASURE_SIZE.height}px;direction:ltr`;
  return `<div style="${box}"><div style="${outline.join(';')}"></div><div style="${art.join(';')}"></div></div>`;
}
