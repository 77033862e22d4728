// TODO: share a note as cards.
export const ThanksShareScreen = () => null;
