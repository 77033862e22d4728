export const stickerjar = {} as const;
