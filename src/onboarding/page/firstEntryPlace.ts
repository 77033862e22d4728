import { clamp } from '@/app/runtime/clamp';
import { isPoint, isPositive, newlyPlaced } from '@/data/items/itemParts';
import { knownPageItem } from '@/data/items/pageItem';
import { EDITOR_TEXT_INSET, ITEM_BOX_INSET, STICKER_IMAGE_SIZE } from '@/data/items/pageSizes';
import {
  clampStickerInside,
  clampStickerPosition,
  type ItemFrame,
  STICKER_BOX_SIZE,
} from '@/data/items/place/itemGeometry';
import type { PageItem, PageItemRecord, Point, Size } from '@/data/items/types';
import type { StickerRecord } from '@/stickers/catalog/records';

const PAGE_CARD_WIDTH = 342;
export const PAGE_CARD_HEIGHT = 323;
export const PAGE_TEXT_INSET = 26;
export const PAGE_HEADER_HEIGHT = 121;
export const PAGE_TEXT_LINE_HEIGHT = 21;

/** The title's line on the editor's page. The card shows it in its head. */
const EDITOR_TITLE_HEIGHT = 36;
const BESIDE_CARD = 48;
const ROOMY_HEIGHT = 778;
const CARD_TOP = { roomy: 168, tight: 120 };
const LEAST_CARD_HEIGHT = 200;
const BELOW_CARD = 244;

/** Where the card stands in the window. A tight window leaves room for what belongs below. */
export type Stage = { cardTop: number; cardWidth: number; cardHeight: number; tight: boolean };

export function firstEntryStage(window: Size, insets: { top: number; bottom: number }): Stage {
  const cardWidth = clamp(window.width - BESIDE_CARD, 0, PAGE_CARD_WIDTH);
  const usable = window.height - insets.top - insets.bottom;
  if (usable >= ROOMY_HEIGHT)
    return { cardTop: insets.top + CARD_TOP.roomy, cardWidth, cardHeight: PAGE_CARD_HEIGHT, tight: false };
  const cardHeight = clamp(usable - CARD_TOP.tight - BELOW_CARD, LEAST_CARD_HEIGHT, PAGE_CARD_HEIGHT);
  return { cardTop: insets.top + CARD_TOP.tight, cardWidth, cardHeight, tight: true };
}

/** On the card, what the editor's page is to an open entry: a sticker has the same place on both. */
export type PageBox = Size & { start: number; top: number };

export function firstEntryPageBox(cardWidth: number, cardHeight: number): PageBox {
  const start = PAGE_TEXT_INSET - EDITOR_TEXT_INSET;
  const top = PAGE_HEADER_HEIGHT - EDITOR_TEXT_INSET - EDITOR_TITLE_HEIGHT;
  return {
    start,
    top,
    width: Math.max(0, cardWidth - 2 * start),
    height: Math.max(0, cardHeight - top - start),
  };
}

/** The whole card, as its page box counts. */
export const firstEntryCardBounds = ({ start, top, width, height }: PageBox): ItemFrame => ({
  left: -start,
  top: -top,
  right: width + start,
  bottom: height + start,
  bodyTop: EDITOR_TITLE_HEIGHT,
});

/** How many lines fit below the head. */
export const pageTextLines = (cardHeight: number, lineHeight = PAGE_TEXT_LINE_HEIGHT): number =>
  Math.max(1, Math.floor((cardHeight - PAGE_HEADER_HEIGHT) / lineHeight));

/** The middle of what is written on, but below the words as far as the page reaches. Beside a sticker that lies there. */
export function nextPlacementPosition(
  { width, height }: Size,
  items: PageItemRecord,
  bounds?: ItemFrame,
  wordsEnd = 0,
): Point {
  const middle = {
    x: (width - STICKER_BOX_SIZE) / 2,
    y: Math.max(((bounds?.bodyTop ?? 0) + height - STICKER_BOX_SIZE) / 2, wordsEnd - ITEM_BOX_INSET),
  };
  const spots = [0, STICKER_BOX_SIZE, -STICKER_BOX_SIZE].map((aside) => {
    const onPage = clampStickerPosition({ x: middle.x + aside, y: middle.y }, width, height);
    return bounds ? clampStickerInside(onPage, 1, 0, bounds) : onPage;
  });
  const [first = middle] = spots;
  const others = Object.values(items).map(knownPageItem);
  return spots.find((spot) => !others.some((other) => other && liesOn(other, spot))) ?? first;
}

/** Whether the art of a new sticker would touch that of another one. */
function liesOn({ position, scale }: PageItem, spot: Point): boolean {
  const reach = (STICKER_IMAGE_SIZE * (1 + (isPositive(scale) ? scale : 1))) / 2;
  return isPoint(position) && Math.abs(position.x - spot.x) < reach && Math.abs(position.y - spot.y) < reach;
}

export const newPlacement = (
  sticker: StickerRecord,
  box: Size,
  items: PageItemRecord,
  bounds?: ItemFrame,
  wordsEnd?: number,
): PageItem => ({
  stickerObj: sticker,
  ...newlyPlaced(nextPlacementPosition(box, items, bounds, wordsEnd), box.width),
});
