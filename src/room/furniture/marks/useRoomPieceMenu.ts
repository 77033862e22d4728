import { useState } from 'react';

export type RoomPieceMenuState = {
  instanceId: string;
  /** Where it was opened. */
  at: { x: number; y: number };
  /** False while it closes. */
  open: boolean;
};

/** The small menu of one piece. Its three functions stay the same. */
export function useRoomPieceMenu(active: boolean) {
  const [menu, setMenu] = useState<RoomPieceMenuState | null>(null);
  if (!active && menu) setMenu(null);
  const [actions] = useState(() => ({
    open: (instanceId: string, at: RoomPieceMenuState['at']) => setMenu({ instanceId, at, open: true }),
    close: () => setMenu((shown) => shown && { ...shown, open: false }),
    hidden: () => setMenu(null),
  }));
  return { menu: active ? menu : null, ...actions };
}
