import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { comeBack } from './comeBack.ts';

/** Expects something of what `look` finds, as a user does who waits for another device and looks again and again. */
export const keepLooking = <Found>(pages: Page | readonly Page[], look: () => Promise<Found>) =>
  expect.poll(
    async () => {
      for (const page of [pages].flat()) await comeBack(page);
      return look();
    },
    { interval: 1000 },
  );
