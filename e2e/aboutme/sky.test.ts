import { test } from 'vitest';
import { button, press } from '../hands.ts';
import { startJourney } from '../journey.ts';
import { addStar, onSky, openSky, touchStar, WITH_SKY } from './hands.ts';

test('a sky grows from its first star, and its stars are joined, opened and linked to entries', async () => {
  const { page, picture } = await startJourney({
    remote: WITH_SKY,
    entries: [{ title: 'The long way home', body: 'It was colder than I thought' }],
  });
  await openSky(page);
  await picture('about me: empty');
  await press(page, 'Write a line');
  await page.getByTestId('about-me-intro-text').fill('Early riser, late reader');
  await press(page, 'Save');
  await page.getByTestId('about-me-intro').getByText('Early riser, late reader').waitFor();

  await press(page, 'Add a star');
  await press(page, 'Things I like');
  await page.getByTestId('about-me-add-text').fill('Long walks');
  await picture('about me: first star');
  await press(page, 'Add the star');
  await press(page, 'Got it');
  await onSky(page, 'Long walks').waitFor();
  await addStar(page, 'Things I like', 'Knitting');
  await picture('about me: two stars');

  await press(page, 'Link stars');
  await touchStar(page, 'Long walks');
  await touchStar(page, 'Knitting');
  await press(page, 'Link stars');
  await picture('about me: linked');

  await touchStar(page, 'Long walks');
  await press(page, 'Link entries');
  await page.getByRole('checkbox', { name: /The long way home/ }).click();
  await picture('about me: picker');
  await press(page, 'Link 1 entry');
  await page.getByText('The long way home · It was colder than I thought').waitFor();
  await picture('about me: card');

  await press(page, 'Look inside');
  await button(page, 'See 1 entry about this star').waitFor();
  await press(page, 'Add the star');
  await page.getByTestId('about-me-inside-add-text').fill('The lake in fog');
  await press(page, 'Add the star');
  await onSky(page, 'The lake in fog').waitFor();
  await picture('about me: inside');
});
