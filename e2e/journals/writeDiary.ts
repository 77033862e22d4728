import type { Page } from 'playwright-core';

type Entry = {
  title?: string;
  body?: string;
  moodId?: number;
  moodWord?: string;
  createdAt?: string;
  isPinned?: boolean;
};

/** Fills the diary of this device, with one small picture for each name, then opens the app. */
export async function writeDiary(page: Page, entries: Entry[], photos: string[] = []) {
  await page.goto('/bench');
  await page.getByTestId('state').waitFor();
  await page.evaluate(
    async ([list, names]) => {
      await bench.setUpDatabase();
      await bench.database.insertNotesBatch(list);
      const canvas = new OffscreenCanvas(60, 40);
      const ink = canvas.getContext('2d');
      if (ink) ink.fillStyle = '#f3b184';
      ink?.fillRect(0, 0, 60, 40);
      const bytes = new Uint8Array(await (await canvas.convertToBlob({ type: 'image/jpeg' })).arrayBuffer());
      for (const name of names) await bench.files.put('document/', name, { bytes });
    },
    [entries, photos] as const,
  );
  await page.goto('/');
}
