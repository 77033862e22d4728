let isDrawn = false;

/** Notes that the cauldron's picture is drawn, so that the reveal can start at once. */
export const noteRevealCauldronDrawn = () => {
  isDrawn = true;
};
export const revealCauldronDrawn = () => isDrawn;
export const forgetRevealCauldron = () => {
  isDrawn = false;
};
