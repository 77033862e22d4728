import type { Page } from 'playwright-core';

/** How long the page's thread works on something, in milliseconds: on a busy computer it also waits in between. */
export async function workTime(page: Page, work: () => Promise<unknown>): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const read = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN;
  };
  // What others have left behind isn't part of this work.
  await devTools.send('HeapProfiler.collectGarbage');
  const before = await read();
  await work();
  const spent = (await read()) - before;
  await devTools.detach();
  return spent * 1000;
}
