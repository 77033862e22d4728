import type { Page } from 'playwright-core';
import { addToPage, writeEntry } from '../../hands.ts';
import { canvasFrames } from '../measuring/dragFrames.ts';
import type { Figure } from '../measuring/figure.ts';
import { memoryOfVisits } from '../measuring/memory.ts';

export const drawingLine: Figure = {
  name: 'frames while a line is drawn',
  comparedWith: 'an empty canvas of that size that is redrawn in each frame',
  limit: 2,
  async measure(page) {
    await openEntry(page);
    await addToPage(page, 'Drawing');
    return canvasFrames(page, '[data-testid="drawing-canvas"]');
  },
};

export const reopeningDrawing: Figure = {
  name: 'memory after the drawing canvas has been opened 20 times more',
  comparedWith: 'after the first times',
  limit: 1.05,
  rounds: 1,
  async measure(page) {
    await openEntry(page);
    return memoryOfVisits(page, async () => {
      await addToPage(page, 'Drawing');
      await page.getByTestId('drawing-canvas').locator('canvas').waitFor();
      await page.getByTestId('drawing-cancel').click();
      await page.getByTestId('drawing-canvas').waitFor({ state: 'detached' });
    });
  },
};

async function openEntry(page: Page) {
  await page.goto('/');
  await writeEntry(page);
}
