// TODO: whether the season pass is on and a season covers today.
export const usePassOpen = (): boolean => false;
