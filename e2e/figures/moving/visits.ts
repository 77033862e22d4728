import { leaveEntry, press, writeEntry } from '../../hands.ts';
import { openApp } from '../../openApp.ts';
import { canvasFrames } from '../measuring/dragFrames.ts';
import type { Figure } from '../measuring/figure.ts';

export const visitingFriend: Figure = {
  name: 'frames while a friend is on the page',
  comparedWith: 'an empty canvas of that size that is redrawn in each frame',
  limit: 1.5,
  rounds: 1,
  async measure() {
    const app = await openApp({ remote: { gift_visit_chance: 1 }, motion: true });
    const { page } = app;
    let day = 14;
    const frames = await canvasFrames(page, '[data-testid="gift-cutscene-touch"]', async () => {
      if (day > 14) await leaveEntry(page);
      await app.setTime(`2026-10-${day}T10:00:00+02:00`);
      day += 1;
      await writeEntry(page, 'Missed the bus by a minute and walked home.');
      await press(page, 'Done');
      await page.getByTestId('gift-cutscene-touch').waitFor();
      // Waits until the page has moved back and the friend is arriving.
      await page.waitForTimeout(1000);
    });
    await app.close();
    return frames;
  },
};
