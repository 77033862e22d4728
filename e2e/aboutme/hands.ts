import type { Page } from 'playwright-core';
import { press } from '../hands.ts';

export const WITH_SKY = { room_decoration_enabled: true, about_me_enabled: true };

export const openSky = (page: Page) => page.getByRole('tab', { name: 'About Me' }).click();

/** The name of a star or a group, as it stands on the sky in front. */
export const onSky = (page: Page, name: string) =>
  page.getByTestId('about-me-sky').getByText(name, { exact: true }).filter({ visible: true });

/** Touches a star by its name, through which fingers reach the sky. */
export const touchStar = async (page: Page, name: string) => {
  const box = await onSky(page, name).boundingBox();
  if (!box) throw new Error(`${name} isn't on the sky`);
  await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
};

export async function addStar(page: Page, group: string, text: string) {
  await page.getByTestId('about-me-add').filter({ visible: true }).last().click();
  await press(page, group);
  await page.getByTestId('about-me-add-text').fill(text);
  await press(page, 'Add the star');
  await onSky(page, text).waitFor();
}
