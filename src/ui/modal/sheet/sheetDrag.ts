import { clamp } from '@/app/runtime/clamp';

const SHEET_CLOSE_DISTANCE = 100;
/** In points a second. */
const SHEET_CLOSE_VELOCITY = 800;

/** Whether a sheet that is let go now closes. */
export function dragCloses(end: { translationY: number; velocityY: number }): boolean {
  'worklet';
  return end.translationY > SHEET_CLOSE_DISTANCE || end.velocityY > SHEET_CLOSE_VELOCITY;
}

/** How much of the backdrop is left behind a sheet dragged that far down. */
export function sheetDragBackdrop(dragY: number, sheetHeight: number): number {
  'worklet';
  return sheetHeight <= 0 ? 1 : clamp(1 - dragY / sheetHeight, 0, 1);
}
