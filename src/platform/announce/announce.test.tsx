import { expect, test, vi } from 'vitest';
import { announce } from '.';

/** Returns the id of the element to whose live region the text is added. */
const placeOf = (text: string) =>
  vi.waitUntil(
    () => {
      const line = [...document.querySelectorAll('p')].find(({ textContent }) => textContent === text);
      return line?.parentElement?.parentElement?.id;
    },
    { timeout: 5000 },
  );

test('a text is announced in the window in front, outside of which VoiceOver hears nothing, unless that is closing', async () => {
  document.body.id = 'page';
  document.body.innerHTML = '<div id="window" aria-modal="true"><button>Copy</button></div>';
  announce('Copied');
  expect(await placeOf('Copied')).toBe('window');

  const window = document.getElementById('window');
  window?.firstElementChild?.setAttribute('data-leaving', '');
  announce('Folder deleted');
  setTimeout(() => window?.remove(), 250);
  expect(await placeOf('Folder deleted')).toBe('page');
});

test('a page’s title that has got the focus meanwhile isn’t said twice', async () => {
  document.body.id = 'page';
  document.body.innerHTML = '<h1 tabindex="-1">All set</h1>';
  announce('All set\nYour pages have a home now.');
  document.querySelector('h1')?.focus();
  expect(await placeOf('Your pages have a home now.')).toBe('page');
});

test('of two texts that are announced at once, none is lost', async () => {
  document.body.id = 'page';
  document.body.innerHTML = '';
  announce('Entry deleted');
  announce('Journal');
  expect(await placeOf('Journal')).toBe('page');
  expect(await placeOf('Entry deleted')).toBe('page');
});
