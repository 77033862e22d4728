export const stickerart = {} as const;
