import type { Page } from 'playwright-core';

/** Begins a new entry and types into it. */
export async function writeEntry(page: Page, text: string) {
  await page.getByRole('button', { name: 'Write an entry' }).first().click();
  await page.frameLocator('iframe').locator('#content:focus').waitFor();
  await page.keyboard.type(text);
}

export const leaveEntry = (page: Page) => page.getByTestId('note-header-back').click();
