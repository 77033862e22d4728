import { clamp } from '@/app/runtime/clamp';

const DRESSING_ACTIONS_GAP = 60;
const DRESSING_ACTIONS_GAP_MIN = 38;
const DRESSING_ACTIONS_CLEARANCE = 8;

type Space = { screenHeight: number; sheetHeight: number; exitBottom: number; columnHeight: number };

/** How far the actions stand above the sheet of clothes, so that they keep clear of what is at the top. */
export function dressingActionsGap({ screenHeight, sheetHeight, exitBottom, columnHeight }: Space): number {
  if (!(screenHeight > 0) || !(sheetHeight > 0)) return DRESSING_ACTIONS_GAP;
  const free = screenHeight - sheetHeight - exitBottom - DRESSING_ACTIONS_CLEARANCE - columnHeight;
  return clamp(free, DRESSING_ACTIONS_GAP_MIN, DRESSING_ACTIONS_GAP);
}
