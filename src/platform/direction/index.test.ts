import { expect, it, vi } from 'vitest';
import { direction } from './index.ts';

const phone = vi.hoisted(() => ({ isRTL: false, doLeftAndRightSwapInRTL: true }));
vi.mock('expo', () => ({}));
vi.mock('react-native', () => ({
  I18nManager: Object.assign(phone, {
    swapLeftAndRightInRTL: () => undefined,
    allowRTL: () => undefined,
    forceRTL: () => undefined,
  }),
}));

it.each([
  ['an English phone', false, true, 'ltr', false],
  ['an English phone', false, true, 'rtl', true],
  ['a new Hebrew phone, which mirrors the layout by default', true, true, 'ltr', true],
  ['a new Arabic phone, which also swaps left and right', true, true, 'rtl', true],
  ['an Arabic phone after the restart', true, false, 'rtl', false],
] as const)('on %s (%s, %s), %s needs a restart: %s', (_, isRTL, isSwapped, next, needsRestart) => {
  Object.assign(phone, { isRTL, doLeftAndRightSwapInRTL: isSwapped });
  expect(direction.force(next)).toBe(needsRestart);
});
