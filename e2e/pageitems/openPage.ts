import type { PageItemRecord } from '../../src/data/items/types.ts';
import { placeOf } from '../hands.ts';
import { startJourney, type JourneyOptions } from '../journey.ts';

type Finger = { x: number; y: number; id?: number };

/** Writes an entry with these items on its page and opens it; "photo.png" is there to be shown. */
export async function openPage(items: PageItemRecord, options?: JourneyOptions) {
  const entry = {
    title: 'A day by the sea',
    body: '<div>We walked far.</div>',
    customStickerString: JSON.stringify(items),
  };
  const app = await startJourney({ ...options, entries: [entry], photos: ['photo.png'] });
  const { page, context } = app;
  await page.getByText('A day by the sea').click();
  const [first = ''] = Object.keys(items);
  const item = (id: string) => page.getByTestId(`item-${id}`);
  await item(first).waitFor();

  const devTools = await context.newCDPSession(page);
  // So that touches scroll, too.
  await devTools.send('Emulation.setTouchEmulationEnabled', { enabled: true, maxTouchPoints: 5 });
  return {
    ...app,
    item,
    /** The middle of an item on the screen. */
    centre: (id: string) => placeOf(item(id)),
    /** Fingers on the screen; `touchEnd` lifts those that it names, or all. */
    touch: async (type: 'touchStart' | 'touchMove' | 'touchEnd', ...fingers: Finger[]) => {
      const touchPoints = fingers.map((finger, id) => ({ id, ...finger }));
      await devTools.send('Input.dispatchTouchEvent', { type, touchPoints });
    },
  };
}
