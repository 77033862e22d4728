export const sky = {} as const;
