// TODO: true while the first run still has steps to show.
export const isFirstRunInProgressAsync = async (): Promise<boolean> => false;
