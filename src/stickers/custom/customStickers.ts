import { stickerSettings } from '@/data/store/settings/stickers';

/** The name tells when the sticker was made. */
export const customStickerFileName = (madeAt: number): string => `custom_sticker_${madeAt}.png`;

let lastAdding: Promise<void> = Promise.resolve();

/** Adds a stored picture to the stickers that the user made. */
export function addCustomStickerPhoto(name: string): Promise<void> {
  const adding = lastAdding.then(() => append(name));
  lastAdding = adding.catch(() => undefined);
  return adding;
}

async function append(name: string) {
  const names = await stickerSettings.getCustomStickerPhotosAsync();
  if (!(await stickerSettings.setCustomStickerPhotosAsync([...names, name])))
    throw new Error('The sticker was not added to the list');
}
