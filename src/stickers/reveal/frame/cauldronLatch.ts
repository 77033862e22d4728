let isDrawn = false;

/** Whoever draws the cauldron's picture beforehand tells that it is there, so that the reveal can start at once. */
export const noteRevealCauldronDrawn = () => {
  isDrawn = true;
};
export const revealCauldronDrawn = () => isDrawn;
export const forgetRevealCauldron = () => {
  isDrawn = false;
};
