/** Of the art in each tile; the card shrinks with it on low screens. */
export const STARTER_SET_ART_HEIGHT = 91;
const LEAST_ART_HEIGHT = 44;
/** The card without its two rows of art. */
const REST_HEIGHT = 177;

export const starterSetArtHeight = (space: number): number =>
  Math.max(LEAST_ART_HEIGHT, Math.min(STARTER_SET_ART_HEIGHT, Math.floor((space - REST_HEIGHT) / 2)));

export const starterSetCardHeight = (artHeight: number): number => REST_HEIGHT + 2 * artHeight;
