// TODO: list the notes.
export const ThanksListScreen = () => null;
