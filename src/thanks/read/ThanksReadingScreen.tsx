// TODO: read a note.
export const ThanksReadingScreen = () => null;
