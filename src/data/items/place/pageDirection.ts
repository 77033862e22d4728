import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';
import { isRTL } from '@/ui/locale/direction';
import { isPageDirection } from './itemGeometry';
import type { PageDirection, PageItem } from '../types';

export const LEGACY_STICKER_DIRECTION_KEY = StorageKeys.LEGACY_STICKER_DIRECTION;

/** Of the interface as it runs now. */
export const pageDirection = (): PageDirection => (isRTL() ? 'rtl' : 'ltr');

const storedDirection = storedText(LEGACY_STICKER_DIRECTION_KEY);
let legacyDirection: PageDirection | undefined;

/** The direction of items that were placed before items carried one. */
export const legacyStickerDirection = (): PageDirection => legacyDirection ?? pageDirection();

/** Settled once per install, at the first launch that asks: a later change of language doesn't turn old pages. */
export async function loadLegacyStickerDirection(): Promise<PageDirection> {
  const current = pageDirection();
  try {
    const stored = await storedDirection.read();
    legacyDirection = isPageDirection(stored) ? stored : current;
    if (stored !== legacyDirection) await storedDirection.set(current);
  } catch {
    legacyDirection ??= current;
  }
  return legacyDirection;
}

export const placementDirection = (
  { authoredDirection }: PageItem,
  legacy: PageDirection = legacyStickerDirection(),
): PageDirection => (isPageDirection(authoredDirection) ? authoredDirection : legacy);
