// TODO: write a note.
export const ThanksComposerScreen = () => null;
