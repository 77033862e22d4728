/** The middles of the windows: parts of the room's width across, design units down from its upper edge. */
export const WINDOW_SLOTS = [
  { x: 0.225, y: 87 },
  { x: 0.775, y: 87 },
] as const;
