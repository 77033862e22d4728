import type { Page } from 'playwright-core';
import { press } from '../hands.ts';

export async function openJar(page: Page) {
  await page.getByRole('tab', { name: 'Thanks' }).click();
  await page.getByTestId('thanks-jar').waitFor();
}

export async function writeThanks(page: Page, text: string) {
  await press(page, 'Write a thanks note');
  await page.getByTestId('thanks-text').fill(text);
  await press(page, 'Fold and keep');
}

export const headline = (page: Page, text: string) =>
  page.getByRole('heading', { name: text, exact: true }).filter({ visible: true });
