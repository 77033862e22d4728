export const stickers = {} as const;
