import type { ComponentType } from 'react';
import { EditChrome } from './edit/EditChrome';
import { RoomHeader } from './RoomHeader';
import type { RoomMode } from './RoomScreenContext';
import { SnapshotChrome } from './SnapshotChrome';

/** What lies over the scene in each mode: one line each. */
export const MODES: Record<RoomMode, ComponentType> = {
  home: RoomHeader,
  edit: EditChrome,
  snapshot: SnapshotChrome,
};
