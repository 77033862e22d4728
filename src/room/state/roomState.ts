import { useSyncExternalStore } from 'react';
import { createStore } from '@/app/runtime/store';
import type { NolloSpot } from '@/room/state/roomSettings';
import { DEFAULT_ROOM_CHARACTER, type RoomCharacterId } from '@/room/catalogue/characters';
import { STARTER_OWNED } from '@/room/catalogue/furniture';
import { EMPTY_OUTFIT, type Outfit } from '@/room/catalogue/wardrobe';
import { EMPTY_LEDGER, type RoomLedger } from '@/coins/ledger/ledger';
import { keptPurchases, ownedInstances, roomBalance, type OwnedInstance } from '@/coins/ledger/ownership';
import type { RoomHomes, RoomLook } from '@/room/model/roomHomes';
import { oncePerChange } from '@/data/entries/oncePerChange';

/** The room in which the cat lives now, and the books of all that the user owns. */
export type RoomState = {
  /** True once the stored room is here. It stays false while the room is switched off. */
  isHydrated: boolean;
  ledger: RoomLedger;
  /** Surfaces as chosen; what isn't owned shows as the starter. */
  look: RoomLook;
  outfit: Outfit;
  character: RoomCharacterId;
  nolloSpot: NolloSpot | null;
  roomLight: 'on' | 'off';
  /** The day of the last sticker draw. */
  drawDay: string | null;
  /** Null before there is a record of several rooms. */
  homes: RoomHomes | null;
};

export const NO_ROOM: RoomState = {
  isHydrated: false,
  ledger: EMPTY_LEDGER,
  look: { placements: [], roof: null, floor: null, wall: null, window: null },
  outfit: EMPTY_OUTFIT,
  character: DEFAULT_ROOM_CHARACTER,
  nolloSpot: null,
  roomLight: 'on',
  drawDay: null,
  homes: null,
};

export const roomState = createStore(NO_ROOM);

/** As `useEntries`: `select` takes a field or a fact, and never builds a new value. */
export const useRoom = <T>(select: (room: RoomState) => T): T =>
  useSyncExternalStore(roomState.subscribe, () => select(roomState.get()));

export const useRoomLedger = (): RoomLedger => useRoom(({ ledger }) => ledger);

export const balanceOf = oncePerChange(roomBalance);

/** Every piece that is the user's. */
export const ownedOf = oncePerChange((ledger: RoomLedger): readonly OwnedInstance[] =>
  ownedInstances(STARTER_OWNED, keptPurchases(ledger)),
);

const ownedItems = oncePerChange(
  (ledger: RoomLedger): ReadonlySet<string> => new Set(ownedOf(ledger).map(({ itemId }) => itemId)),
);

export const isItemOwned = (ledger: RoomLedger, itemId: string): boolean => ownedItems(ledger).has(itemId);

export const useRoomBalance = (): number => useRoom(({ ledger }) => balanceOf(ledger));
