/** The books that months of thanks become, on their shelf. */
// TODO: bind the notes.
export const ThanksLibraryTab = () => null;
