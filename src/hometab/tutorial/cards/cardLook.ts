export const HOME_TUTORIAL_INK = '#2D2D2D';
export const HOME_TUTORIAL_CARD_WIDTH = 354;
export const CARD_OUT_MS = 140;
