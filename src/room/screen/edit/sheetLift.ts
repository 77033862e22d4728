import { SHEET_BODY_HEIGHT } from '@/room/storage/sheet/measures';
import type { SceneLayout } from '@/room/scene/sceneLayout';

/** Between the front edge of the floor and the sheet. */
const ABOVE_SHEET = 8;

/** How far the scene moves up so that the whole floor stands above the storage; never down. */
export const sheetLift = (
  { sky, room }: Pick<SceneLayout, 'sky' | 'room'>,
  screenHeight: number,
  bottomInset: number,
): number => Math.min(0, screenHeight - SHEET_BODY_HEIGHT - bottomInset - ABOVE_SHEET - (sky + room.height));
