import { notificationAsync } from '@/ui/haptics';
import { dropRoomNewItem } from './news/newItems';
import { canTake, pieceUse } from './pieceUse';
import type { StorageHost } from './StorageHost';
import type { StoredPiece } from './storedPieces';

/** A press on a stored piece changes the room at once: what is in use goes, what isn't comes. */
export function pressPiece(piece: StoredPiece, host: StorageHost) {
  const { placed, standing, free } = pieceUse(piece, host.room);
  const { id } = piece.tile;
  if (piece.is === 'furniture' && !standing) {
    if (!free) return;
    if (!canTake(host.room.placements, id)) {
      void notificationAsync('warning');
      host.onFull();
      return;
    }
  }
  dropRoomNewItem(id);
  if (piece.is === 'surface') host.onApply(piece.kind, id);
  else if (piece.is === 'garment') {
    if (placed > 0) host.onUndress(piece.kind);
    else host.onWear(id);
  } else if (standing) host.onRemove(standing);
  else if (free) host.onPlace(free);
}
