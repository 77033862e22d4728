let isDrawn = false;

/** Records that the cauldron's picture has been drawn, so that the reveal can start right away. */
export const noteRevealCauldronDrawn = () => {
  isDrawn = true;
};
export const revealCauldronDrawn = () => isDrawn;
export const forgetRevealCauldron = () => {
  isDrawn = false;
};
