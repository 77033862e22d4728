import type { Page } from 'playwright-core';

export type Entry = {
  title?: string;
  body?: string;
  moodId?: number;
  moodWord?: string;
  createdAt?: string;
  /** By which other records name it. */
  uniqueId?: string;
  isPinned?: boolean;
  /** The things on its page, as JSON. */
  customStickerString?: string;
};

/** Fills the diary of this device from its bench, with a small picture for each name. */
export const writeDiary = (page: Page, entries: Entry[], photos: string[] = []) =>
  page.evaluate(([list, names]) => bench.writeDiary(list, names), [entries, photos] as const);

/** Opens the app on a device that waits for it at /with-diary. */
export async function openWithDiary(page: Page, entries: Entry[], photos: string[] = []) {
  await page.waitForFunction(() => 'openWith' in globalThis);
  await page.evaluate(([list, names]) => openWith(list, names), [entries, photos] as const);
}
