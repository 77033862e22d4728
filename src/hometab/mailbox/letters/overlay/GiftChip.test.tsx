import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { makeI18nForLocale } from '@/ui/locale/i18n';
import { GiftChip } from './GiftChip';

it('names and shows items from every catalog', () => {
  const ids = ['cozy-wood-floor-lamp', 'headgear-knit-beanie', 'wall-clouds-morning'];
  render(<GiftChip attachments={ids.map((id) => ({ kind: 'item', id }))} i18n={makeI18nForLocale('en')} />);
  const rows = Array.from(screen.getByTestId('mail-gifts').children);
  expect(rows.map(({ textContent }) => textContent)).toEqual([
    'Honey lamp',
    'Woolly beanie',
    'Morning clouds',
  ]);
  expect(rows.map((row) => row.querySelectorAll('img').length)).toEqual([1, 1, 1]);
});
