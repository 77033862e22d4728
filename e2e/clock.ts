import type { BrowserContext } from 'playwright-core';

declare global {
  /** How far the clock of a page is ahead of the computer's. */
  var clockShift: number;
}

/** Gives the pages of a device their own time, which goes by from there; the answer moves it. */
export async function startClock(context: BrowserContext, time: string) {
  const shiftTo = (next: string) => Date.parse(next) - Date.now();
  let start = await context.addInitScript(shiftClock, shiftTo(time));
  return async (next: string) => {
    const shift = shiftTo(next);
    await start.dispose();
    start = await context.addInitScript(shiftClock, shift);
    const frames = context.pages().flatMap((page) => page.frames());
    await Promise.all(frames.map((frame) => frame.evaluate((by) => void (clockShift = by), shift)));
  };
}

function shiftClock(shift: number) {
  globalThis.clockShift = shift;
  const { now } = Date;
  Date.now = () => now() + clockShift;
  globalThis.Date = new Proxy(Date, {
    construct: (RealDate, parts: [], target) =>
      Reflect.construct(RealDate, parts.length > 0 ? parts : [Date.now()], target),
    apply: () => new Date().toString(),
  });

  // Long waits are shorter by what the clock is moved on meanwhile.
  const [wait, repeat] = [setTimeout, setInterval];
  const startWatch = () => {
    const [start, before] = [performance.now(), clockShift];
    return () => performance.now() - start + Math.max(0, clockShift - before);
  };
  type Run = (...args: unknown[]) => void;
  const waitByClock = (run: Run, ms = 0, ...args: unknown[]) => {
    if (ms < 1000) return wait(run, ms, ...args);
    const passed = startWatch();
    const looking = repeat(() => {
      if (passed() < ms) return;
      clearInterval(looking);
      run(...args);
    }, 50);
    return looking;
  };
  const repeatByClock = (run: Run, ms = 0, ...args: unknown[]) => {
    if (ms < 1000) return repeat(run, ms, ...args);
    let passed = startWatch();
    return repeat(() => {
      if (passed() < ms) return;
      passed = startWatch();
      run(...args);
    }, 50);
  };
  globalThis.setTimeout = Object.assign(waitByClock, wait);
  globalThis.setInterval = Object.assign(repeatByClock, repeat);
}
