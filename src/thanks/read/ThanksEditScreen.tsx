// TODO: edit a note.
export const ThanksEditScreen = () => null;
