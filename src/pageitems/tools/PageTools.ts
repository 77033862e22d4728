import type { Dispatch, SetStateAction } from 'react';
import type { PageItemRecord } from '@/data/items/types';
import type { PlacedStickerActions } from '@/pageitems/layer/usePlacedStickers';
import type { PageSnapshot } from '@/pageitems/layer/PageSnapshot';

/** What a tool needs of the page on which it places things. */
export type PageTools = {
  items: PageItemRecord;
  setItems: Dispatch<SetStateAction<PageItemRecord>>;
  actions: Pick<PlacedStickerActions, 'place'>;
  page: () => PageSnapshot;
};
