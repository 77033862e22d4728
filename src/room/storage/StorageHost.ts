import type { RoomCharacterId } from '@/room/catalogue/characters';
import type { WardrobeSlotId } from '@/room/catalogue/types';
import type { OwnedInstance } from '@/coins/ledger/ownership';
import type { HousePart } from '@/room/shop/rules/houseParts';
import type { RoomInUse } from './pieceUse';
import type { SaleRequest } from './sale/sale';
import type { StoredPiece } from './storedPieces';

/** What the storage can do with the room that is decorated. */
export type StorageHost = {
  room: RoomInUse;
  character: RoomCharacterId;
  onPlace: (piece: OwnedInstance) => void;
  onRemove: (instanceId: string) => void;
  /** There is no place for another piece. */
  onFull: () => void;
  onApply: (part: HousePart, id: string) => void;
  onWear: (id: string) => void;
  onUndress: (slot: WardrobeSlotId) => void;
  onPickCharacter: (id: RoomCharacterId) => void;
  /** Given while pieces are sold; `offer` is null for what isn't. */
  sale?: { offer: (piece: StoredPiece) => SaleRequest | null; onSell: (request: SaleRequest) => void };
};
