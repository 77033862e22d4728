import type { CDPSession, Frame, Page } from 'playwright-core';

/** Makes the computer so many times slower for a page, and for each text that opens in it. */
export function slowDown(page: Page, rate: number): Promise<CDPSession> {
  page.on('framenavigated', (frame) => {
    // It may be gone again already.
    if (frame !== page.mainFrame()) slowPart(frame, rate).catch(() => undefined);
  });
  return slowPart(page, rate);
}

/** An entry's text has a process of its own. */
export async function slowPart(part: Page | Frame, rate: number): Promise<CDPSession> {
  const client = await ('context' in part ? part : part.page()).context().newCDPSession(part);
  await client.send('Emulation.setCPUThrottlingRate', { rate });
  return client;
}
