import { MODAL_HANDOFF_MS } from '@/ui/modal/handoff';

/** What the sheet of rooms needs to leave the screen, before another one comes. */
export const ROOM_HOMES_SHEET_EXIT_MS = MODAL_HANDOFF_MS;
