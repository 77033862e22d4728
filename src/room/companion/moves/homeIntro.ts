/** The cat's first visit to its home: it waits, and drops in from above the roof. */
export const INTRO_PAUSE_MS = 450;
/** In design units above the top of the room, and above the cat's place. */
export const INTRO_DROP_ABOVE = 12;
export const INTRO_REBOUND = 4;
export const INTRO_REBOUND_UP_MS = 110;
export const INTRO_REBOUND_DOWN_MS = 130;
