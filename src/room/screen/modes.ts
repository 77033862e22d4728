import type { ComponentType } from 'react';
import { EditChrome } from './edit/EditChrome';
import { RoomHeader } from './RoomHeader';
import type { RoomMode } from './RoomScreenContext';

/** What lies over the scene in each mode: one line each. TODO: taking pictures. */
export const MODES: Partial<Record<RoomMode, ComponentType>> = {
  home: RoomHeader,
  edit: EditChrome,
};
