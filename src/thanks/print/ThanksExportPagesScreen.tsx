// TODO: show its pages.
export const ThanksExportPagesScreen = () => null;
