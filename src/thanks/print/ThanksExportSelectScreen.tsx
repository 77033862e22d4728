// TODO: choose the months of a PDF.
export const ThanksExportSelectScreen = () => null;
