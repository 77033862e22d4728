import type { Page } from 'playwright-core';

type Entry = { title?: string; body?: string; moodId?: number; createdAt?: string; isPinned?: boolean };

/** Fills the diary of this device, then opens the app. */
export async function writeDiary(page: Page, entries: Entry[]) {
  await page.goto('/bench');
  await page.getByTestId('state').waitFor();
  await page.evaluate(async (list) => {
    await bench.setUpDatabase();
    await bench.database.insertNotesBatch(list);
  }, entries);
  await page.goto('/');
}
