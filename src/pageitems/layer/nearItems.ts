import { layerOrder } from '@/data/items/place/layerOrder';
import { drawnPageItem, pageItemBounds } from '@/data/items/pageItem';
import type { PageItem, PageItemRecord } from '@/data/items/types';
import type { PageSnapshot } from './PageSnapshot';

/** From one view above the visible page to one below it. */
function isNear(item: PageItem, { scrollY, viewHeight }: PageSnapshot): boolean {
  const bounds = pageItemBounds(item);
  if (!bounds || !Number.isFinite(scrollY) || viewHeight <= 0) return true;
  return bounds.y + bounds.height >= scrollY - viewHeight && bounds.y <= scrollY + 2 * viewHeight;
}

/** The keys of the drawn items that are close to what the user sees, or were placed just now. */
export const nearItems = (record: PageItemRecord, snapshot: PageSnapshot): string[] =>
  layerOrder(record).filter((key) => {
    const item = drawnPageItem(record[key]);
    return item !== null && (item.isNew === true || isNear(item, snapshot));
  });
