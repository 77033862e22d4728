/** The large circle, and how wide the column of circles is. */
export const ROOM_EDIT_CIRCLE_EMPHASIS = 66;
export const ROOM_EDIT_TOOLBAR_HEIGHT = 66;
export const ROOM_EDIT_CIRCLE_GAP = 12;

/** How high the columns stand over what they lie on. */
export const ROOM_EDIT_ACTIONS_HEIGHT = 112;
export const ROOM_DRESSING_ACTIONS_HEIGHT = 178;
/** From the column to the screen's side. */
export const ROOM_EDIT_ACTIONS_INSET = 24;
/** How far a column reaches in from the side. */
export const ROOM_EDIT_ACTIONS_REACH = ROOM_EDIT_ACTIONS_INSET + ROOM_EDIT_CIRCLE_EMPHASIS;
