import { clamp } from '@/app/runtime/clamp';
import { itemBoxSize } from '@/data/items/place/itemGeometry';
import { knownPageItem, pageItemSize } from '@/data/items/pageItem';
import type { PageSnapshot } from '../PageSnapshot';

export const RAIL_WIDTH = 60;
export const RAIL_PADDING_VERTICAL = 12;
export const RAIL_PADDING_HORIZONTAL = 10;
export const RAIL_GAP = 8;
export const RAIL_BUTTON_SIZE = 36;
export const RAIL_THUMB_SIZE = 40;
export const RAIL_THUMB_ART = 32;
export const RAIL_MAX_VISIBLE_THUMBS = 6;
/** From one thumb's top to the next. */
export const RAIL_THUMB_STEP = RAIL_THUMB_SIZE + RAIL_GAP;
/** Between the item and the rail. */
const RAIL_ITEM_GAP = 12;
/** Between the rail and the edges of what the user sees. */
const RAIL_MARGIN = 8;

/** Where the rail stands, in points of the page; `x` counts from the start. */
export type RailPlacement = { side: 'start' | 'end'; x: number; y: number };

function between(value: number, lowest: number, highest: number): number {
  'worklet';
  return Math.max(lowest, Math.min(value, highest));
}

export function railListHeight(count: number): number {
  const shown = between(count, 0, RAIL_MAX_VISIBLE_THUMBS);
  return shown === 0 ? 0 : shown * RAIL_THUMB_STEP - RAIL_GAP;
}

export function railHeight(count: number): number {
  return 2 * (RAIL_PADDING_VERTICAL + RAIL_BUTTON_SIZE + RAIL_GAP) + railListHeight(count);
}

/** The slot to which a thumb has been dragged; the topmost is 0. */
export function railSlotAt(fromSlot: number, dy: number, count: number): number {
  'worklet';
  return between(Math.round(fromSlot + dy / RAIL_THUMB_STEP), 0, Math.max(count - 1, 0));
}

/** From a layer to its slot and back: the front stands on top. */
export function railSlotOfLayer(value: number, count: number): number {
  return count - 1 - value;
}

/** How far a long list is scrolled so that the slot stands in its middle. */
export function railScrollOffset(slot: number, count: number): number {
  const height = railListHeight(count);
  const whole = count * RAIL_THUMB_STEP - RAIL_GAP;
  const centred = slot * RAIL_THUMB_STEP - (height - RAIL_THUMB_SIZE) / 2;
  return clamp(centred, 0, Math.max(0, whole - height));
}

/** Beside the item, where there is more room. */
export function layerRailPlacement(
  value: unknown,
  count: number,
  { contentWidth, scrollY, viewHeight }: PageSnapshot,
): RailPlacement | null {
  const item = knownPageItem(value);
  if (!item?.position) return null;
  const { width, height } = itemBoxSize(pageItemSize(item));
  const angle = ((item.rotation ?? 0) * Math.PI) / 180;
  const across = width * Math.abs(Math.cos(angle)) + height * Math.abs(Math.sin(angle));
  const half = (across * (item.scale || 1)) / 2;
  const centre = { x: item.position.x + width / 2, y: item.position.y + height / 2 };
  const near = centre.x - half;
  const far = centre.x + half;
  const side = near <= contentWidth - far ? 'end' : 'start';
  const x = side === 'end' ? far + RAIL_ITEM_GAP : near - RAIL_ITEM_GAP - RAIL_WIDTH;
  const tall = railHeight(count);
  return {
    side,
    x: between(x, RAIL_MARGIN, contentWidth - RAIL_WIDTH - RAIL_MARGIN),
    y: between(centre.y - tall / 2, scrollY + RAIL_MARGIN, scrollY + viewHeight - tall - RAIL_MARGIN),
  };
}
