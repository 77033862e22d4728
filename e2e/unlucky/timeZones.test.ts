import { expect, test } from 'vitest';
import { leaveEntry, writeEntry } from '../hands.ts';
import { startJourney } from '../journey.ts';

test('entries keep their days when the clock is set back and the time zone changes', async () => {
  const entries = [{ title: 'For Saturday', createdAt: '2026-10-10T00:00:00.000+02:00' }];
  const { context, page, setTime } = await startJourney({
    at: '2026-10-14T23:30:00+02:00',
    zone: null,
    entries,
  });
  const devTools = await context.newCDPSession(page);
  const travel = (timezoneId: string) => devTools.send('Emulation.setTimezoneOverride', { timezoneId });
  const write = async (title: string) => {
    await writeEntry(page, title);
    await leaveEntry(page);
    await page.getByText(title).waitFor();
  };

  await travel('Europe/Berlin');
  await write('Late in Berlin');
  await travel('America/New_York');
  await setTime('2026-10-13T17:30:00-04:00');
  await page.getByText('For Saturday').waitFor();
  await write('Early in New York');

  const textsInOrder = ['Oct 14', 'Late in Berlin', 'Oct 13', 'Early in New York', 'Oct 10', 'For Saturday'];
  const topOf = async (text: string) => (await page.getByText(text).first().boundingBox())?.y ?? -1;
  const readTops = async () => Promise.all(textsInOrder.map(topOf));
  await expect
    .poll(readTops)
    .toSatisfy((found: number[]) => found.every((y, at) => y > (found[at - 1] ?? 0)));
});
