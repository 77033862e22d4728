import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { trial } from '../../test/trial.ts';
import { writeEntry } from '../hands.ts';
import { startJourney } from '../journey.ts';

/** Unsaved words wait 1.5 seconds at most; a busy computer gets some time on top. */
const LOST_MS = 2000;

let page: Page | undefined;

trial(
  'wherever a page is killed while its user writes, all but the last moment is there again',
  3,
  async (random) => {
    page ??= (await startJourney()).page;
    const context = page.context();
    await writeEntry(page);
    const name = random().toString(36).slice(2, 8);
    const typed: { text: string; at: number }[] = [];
    const end = Date.now() + LOST_MS + 300 + 900 * random();
    for (let text = `${name}:`; Date.now() < end; text += 'abcdefghij'[text.length % 10]) {
      await page.keyboard.type(text.slice(typed.at(-1)?.text.length), { delay: 20 });
      typed.push({ text, at: Date.now() });
    }
    const crash = page.waitForEvent('crash');
    const client = await context.newCDPSession(page);
    const surely = typed.findLast(({ at }) => at < Date.now() - LOST_MS)?.text ?? name;
    client.send('Page.crash').catch(() => undefined);
    await crash;

    const next = await context.newPage();
    await next.goto('/');
    await expect.poll(() => next.getByText(surely).count()).toBe(1);
    await page.close();
    page = next;
  },
);
