import { useAvailableWidth } from '@/ui/views/AvailableWidth';

/** Between a card and the sides of the sky. */
export const CARD_SIDE = 16;

/** Phones know no automatic margins for what lies over a screen, so a card at its end needs its own width. */
export const useCardWidth = (most: number) => Math.min(most, useAvailableWidth() - 2 * CARD_SIDE);
