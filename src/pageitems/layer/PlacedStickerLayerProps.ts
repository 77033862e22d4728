import type { ReactNode, Ref, RefObject } from 'react';
import type { ItemFrame } from '@/data/items/place/itemGeometry';
import type { LayerMove } from '@/data/items/place/layerOrder';
import type { PageItem, PageItemKind, PageItemRecord, Point } from '@/data/items/types';
import type { PageItemHandles } from './PageItemHandle';
import type { PageScroller } from './PageScroller';
import type { PageSnapshot } from './PageSnapshot';

/** Shown below a selected item; another key draws it anew. */
export type ItemAccessory = { key: string; node: ReactNode };

/** What the user did. The layer changes nothing by itself: an item whose change isn't taken over returns. */
export type PageItemChanges = {
  onCustomStickerTapped: (selected: boolean, id: string) => void;
  onCustomStickerDelete: (id: string) => void;
  onCustomStickerDragged: (change: { id: string; newPostion: Point }) => void;
  onCustomStickerRotated: (change: { id: string; newRotation: number }) => void;
  onCustomStickerScaled: (change: { id: string; newScale: number }) => void;
  /** While an item is handled, the text below it must not take the touches. */
  setIsEditorDisabled: (disabled: boolean) => void;
  /** The same at once, as a gesture ends: a worklet. */
  enableEditorOnMainThread: () => void;
};

/** What only some pages offer. */
export type PageItemOffers = {
  onPageItemLongPress?: (id: string) => void;
  onPageItemLayerMove?: (id: string, move: LayerMove) => void;
  /** A tap on a selected item; the point counts in the item's own unscaled art. */
  onPageItemEdit?: (id: string, point?: Point) => void;
  /** A tap on what an item does: a recording plays, a treasure tells of its friend. */
  onPageItemTapZone?: (id: string, kind: PageItemKind) => void;
  accessoryFor?: (id: string, item: PageItem) => ItemAccessory | null;
};

export type PlacedStickerLayerHandle = {
  /** Draws what the page shows by now, and what is close to it. */
  revealVisibleItems: () => void;
  revealInitialOverscan: () => void;
};

export type PlacedStickerLayerProps = PageItemChanges &
  PageItemOffers & {
    ref?: Ref<PlacedStickerLayerHandle>;
    stickers: PageItemRecord;
    /** With it the items can't be selected or moved: taps that would do so go there. */
    onProtectedTap?: () => void;
    contentWidth: number;
    contentHeight: number;
    /** Where items must stay; without it half of each may leave the page. */
    bounds?: ItemFrame;
    /** The layer puts a handle for every drawn item here. */
    stickerRefs: RefObject<PageItemHandles>;
    /** New items appear with a little pop. */
    popNewStickers?: boolean;
    /** With it, items far from the visible page wait until the page comes near. */
    viewport?: () => PageSnapshot | null;
    scroller?: PageScroller;
    /** The item whose layer is being chosen. */
    liftedId?: string | null;
  };
