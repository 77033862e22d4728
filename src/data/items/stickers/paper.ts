import { exportedPlacement, newItemPlacement, stringOrEmpty } from '../itemParts';
import { pageItemAssetToken } from '../pageItemTokens';
import type { PageItem, PageItemKindSpec, Point } from '../types';
import { findPaper, paperTileSize, UNKNOWN_PAPER_GROUND } from './findPaper';

export const PAPER_SIZE = { width: 160, height: 200 };

export const newPaper = (paper: string, position: Point, authoredContentWidth: number) => ({
  kind: 'paper' as const,
  paper,
  ...newItemPlacement(position, authoredContentWidth),
});

export const PAPER_KIND: PageItemKindSpec = {
  size: () => PAPER_SIZE,
  files: () => [],
  forExport(item) {
    const paper = findPaper(stringOrEmpty(item.paper));
    return {
      ...exportedPlacement(item),
      size: PAPER_SIZE,
      html: paperExportHtml(item),
      ...(paper && { htmlAssets: [paper.tile] }),
    };
  },
};

function paperExportHtml(item: PageItem): string {
  const paper = findPaper(stringOrEmpty(item.paper));
  const box = `width:${PAPER_SIZE.width}px;height:${PAPER_SIZE.height}px`;
  if (!paper) return `<div style="${box};background:${UNKNOWN_PAPER_GROUND}"></div>`;
  const { width, height } = paperTileSize(paper);
  const ground = [
    `background-image:url('${pageItemAssetToken(0)}')`,
    'background-repeat:repeat',
    `background-size:${width}px ${height}px`,
    'background-position:0 0',
  ];
  return `<div style="${box};${ground.join(';')}"></div>`;
}
