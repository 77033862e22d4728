import { AttachHint } from '@/room/furniture/marks/AttachHint';
import { HoldMark } from '@/room/furniture/marks/HoldMark';
import { SelectionMark } from '@/room/furniture/marks/SelectionMark';
import { useRoomFurniture } from '@/room/furniture/useRoomFurniture';
import { attachTargets, type ResolvedPiece } from '@/room/model/resolveRoom';
import { useRoom } from '@/room/state/roomState';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useRoomScreen } from '../RoomScreenContext';

/** The user's furniture. A finger that rests on a piece begins to decorate. */
export function useOwnFurniture(pieces: readonly ResolvedPiece[]) {
  const { layout, mode, setMode, editor, signals } = useRoomScreen();
  const { room } = layout;
  const placements = useRoom(({ look }) => look.placements);
  const reduceMotion = usePrefersReducedMotion();
  const editing = mode === 'edit';
  const { occupants } = useRoomFurniture({
    placements,
    signals,
    editing,
    selectable: editing,
    selectedId: editor.selectedId,
    onSelect: editor.select,
    onMove: editor.move,
    onAttach: editor.attach,
    onStore: editor.store,
    onLongPress: (id) => {
      setMode('edit');
      editor.select(id);
    },
    testIDPrefix: 'room',
  });

  const selected = pieces
    .flatMap((piece) => [piece, ...piece.children])
    .find(({ placement }) => placement.instanceId === editor.selectedId);
  const marks = (
    <>
      {editing && <AttachHint targets={attachTargets(pieces, room)} {...signals} testID="room-attach" />}
      {editing && selected && (
        <SelectionMark
          key={selected.placement.instanceId}
          box={selected.box}
          room={room}
          instanceId={selected.placement.instanceId}
          signals={signals}
          bob={!reduceMotion}
          testID="room-selected"
        />
      )}
      <HoldMark room={room} signals={signals} testID="room-hold" />
    </>
  );
  return { occupants: occupants(room), marks };
}
