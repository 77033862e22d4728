import { Image } from 'react-native';
import type { RoomOccupant } from '@/room/furniture/types';
import type { RoomItem } from '@/room/catalogue/types';
import type { ResolvedPiece } from '@/room/model/resolveRoom';
import { WALL_DEPTH } from '@/room/model/resolveRoom';

export const stillPieces = (pieces: readonly ResolvedPiece<RoomItem>[]): RoomOccupant[] =>
  pieces.map(({ placement, item, box, children }) => ({
    id: placement.instanceId,
    y: placement.kind === 'attached' ? 0 : (placement.kind === 'wall' ? WALL_DEPTH : 0) + placement.y,
    flat: item.flat,
    node: (
      <Image
        key={placement.instanceId}
        source={item.source}
        style={{ position: 'absolute', ...box, transform: placement.flipped ? [{ scaleX: -1 }] : [] }}
      />
    ),
    children: stillPieces(children),
  }));
