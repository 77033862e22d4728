import type { Page } from 'playwright-core';
import { writeDiary } from '../journals/writeDiary.ts';

const MS_A_DAY = 86_400_000;
const LAST_DAY = Date.parse('2026-10-14T08:00:00');
const WORDS = 'Some words about a day that was neither long nor short. ';
const PHOTO = '<div><img src="" data-filename="dawn.jpg" data-uri="/files/document/dawn.jpg"></div>';

/** Ten years in as many entries as wanted; three of ten hold a photo. */
const tenYears = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    title: `Entry ${i}`,
    body: `<div>${WORDS.repeat(5 + (i % 10))}${i}</div>${i % 10 < 3 ? PHOTO : ''}`,
    moodId: 1 + (i % 13),
    createdAt: new Date(LAST_DAY - (i * 3650 * MS_A_DAY) / count).toISOString(),
  }));

const diaries = new WeakMap<Page, Promise<{ small: Page; large: Page }>>();

/** The app on two devices: one with 100 entries, one with 10,000. They last as long as the page. */
export function smallAndLargeDiary(page: Page) {
  const known = diaries.get(page) ?? open(page);
  diaries.set(page, known);
  return known;
}

async function open(page: Page) {
  const [small, large] = await Promise.all(
    [100, 10_000].map(async (count) => {
      const context = await page
        .context()
        .browser()
        ?.newContext({
          baseURL: new URL(page.url()).origin,
          viewport: page.viewportSize(),
          reducedMotion: 'reduce',
        });
      if (!context) throw new Error('The page has no browser');
      page.once('close', () => void context.close().catch(() => undefined));
      const own = await context.newPage();
      await writeDiary(own, tenYears(count), ['dawn.jpg']);
      await firstEntry(own);
      return own;
    }),
  );
  if (!small || !large) throw new Error('A diary is missing');
  return { small, large };
}

export const firstEntry = (page: Page) => page.getByText('Entry 0', { exact: true }).waitFor();
