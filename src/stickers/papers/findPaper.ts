import type { BuiltInPicture, Size } from '@/data/items/types';

/** A scrapbook paper, drawn by repeating its tile. */
export type Paper = { id: string; name: string; tile: BuiltInPicture; tileSize: Size };

/** Drawn for a paper that this version doesn't know. */
export const UNKNOWN_PAPER_GROUND = '#F3EEE4';

// TODO: The table of scrapbook papers; until then every paper shows its plain ground.
export const PAPERS: readonly Paper[] = [];

export const findPaper = (id: string): Paper | undefined => PAPERS.find((paper) => paper.id === id);

export const paperTileSize = (paper: Paper): Size => paper.tileSize;
