import { createStore } from '@/app/runtime/store';
import { stickerSettings } from '@/data/store/settings/stickers';

/** The name tells when the sticker was made. */
export const customStickerFileName = (madeAt: number): string => `custom_sticker_${madeAt}.png`;

const FILE_NAME = /^custom_sticker_(\d+)\.png$/;

export function customStickerCreatedAt(stored: string): number | null {
  const time = Number(FILE_NAME.exec(stored.slice(stored.lastIndexOf('/') + 1))?.[1]);
  return Number.isSafeInteger(time) && time > 0 ? time : null;
}

/** The pictures of the stickers that the user made; null until they are read. */
export const customStickerNames = createStore<readonly string[] | null>(null);

export async function loadCustomStickers(): Promise<void> {
  const names = await stickerSettings.getCustomStickerPhotosAsync();
  customStickerNames.set((known) => known ?? names);
}

let lastAdding: Promise<void> = Promise.resolve();

/** Adds a stored picture to the stickers that the user made. */
export function addCustomStickerPhoto(name: string): Promise<void> {
  const adding = lastAdding.then(() => append(name));
  lastAdding = adding.catch(() => undefined);
  return adding;
}

async function append(name: string) {
  const names = [...(await stickerSettings.getCustomStickerPhotosAsync()), name];
  if (!(await stickerSettings.setCustomStickerPhotosAsync(names)))
    throw new Error('The sticker was not added to the list');
  customStickerNames.set(names);
}
