const PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 5000;

/** How much waits for the connection. */
export const gaps = { open: 0, onChange: () => {} };

/** Does again what failed for want of a connection, as soon as the app's own server answers. */
export async function throughGaps<Result>(work: () => Promise<Result>): Promise<Result> {
  // A short gap may be over before anybody looks for it.
  let hasChance = true;
  for (;;) {
    try {
      return await work();
    } catch (error) {
      const wasOpen = await waitForServer();
      if (!wasOpen && !hasChance) throw error;
      hasChance = wasOpen;
    }
  }
}

async function waitForServer(): Promise<boolean> {
  if (await answers()) return false;
  count(1);
  for (let pause = PAUSE_MS; !(await answers()); pause = Math.min(2 * pause, LONGEST_PAUSE_MS))
    await pauseUntilOnline(pause);
  count(-1);
  return true;
}

function count(more: number) {
  gaps.open += more;
  gaps.onChange();
}

const answers = () =>
  fetch(new URL('/', self.location.origin), { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );

const pauseUntilOnline = (ms: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      self.removeEventListener('online', end);
      resolve();
    };
    const timer = setTimeout(end, ms);
    self.addEventListener('online', end);
  });
