// The app as somebody lives it who uses keys and a screen reader.
import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/** A control that a screen reader has no word for. */
const NAMELESS =
  /^ *- (?:button|checkbox|dialog|heading|radio|slider|switch|tab|textbox)(?: \[[^\]]+\])*:?$/m;

export const expectNames = async (page: Page) =>
  expect(await page.locator('body').ariaSnapshot()).not.toMatch(NAMELESS);

export function keysOf(page: Page) {
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  const focused = () =>
    page.evaluate(() => document.activeElement?.ariaLabel ?? document.activeElement?.textContent);
  /** What is still coming up is reached at the next try. */
  const tabTo = (name: string, most = 12) =>
    expect
      .poll(async () => {
        for (let steps = 0; steps < most && (await focused()) !== name; steps++) await press('Tab');
        return focused();
      })
      .toBe(name);
  /** As quickly as fingers do it, however busy the computer is. */
  const pressTwice = (key: string) =>
    Promise.all([0, 1].flatMap(() => [page.keyboard.down(key), page.keyboard.up(key)]));
  return { press, pressTwice, focused, tabTo };
}
