export const thanks = {} as const;
