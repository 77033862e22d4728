// TODO: sum up the PDF.
export const ThanksExportSummaryScreen = () => null;
