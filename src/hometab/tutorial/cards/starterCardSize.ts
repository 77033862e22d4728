/** Height of the picture in each tile. On short screens it is smaller, and so is the card. */
export const STARTER_SET_ART_HEIGHT = 91;
const MIN_ART_HEIGHT = 44;
/** The height of the card without its two rows of pictures. */
const HEIGHT_WITHOUT_ART = 177;

export const starterSetArtHeight = (space: number): number =>
  Math.max(MIN_ART_HEIGHT, Math.min(STARTER_SET_ART_HEIGHT, Math.floor((space - HEIGHT_WITHOUT_ART) / 2)));

export const starterSetCardHeight = (artHeight: number): number => HEIGHT_WITHOUT_ART + 2 * artHeight;
