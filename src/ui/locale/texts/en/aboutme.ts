export const aboutme = {} as const;
