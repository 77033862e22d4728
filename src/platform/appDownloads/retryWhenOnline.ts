import { fetchAppFile } from './fetchAppFile';

const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 5000;

/** Whether this page is waiting for the server to respond again. */
export const connection = { isLost: false, onChange: () => {} };

/** Runs `work`, and retries it after a failed connection as soon as the app's own server responds. */
export async function retryWhenOnline<Result>(work: () => Promise<Result>): Promise<Result> {
  // The connection may already be back when it is checked, so `work` is retried once even if the server responds.
  let mayRetry = true;
  for (;;) {
    try {
      return await work();
    } catch (error) {
      const wasOffline = await waitForServer();
      if (!wasOffline && !mayRetry) throw error;
      mayRetry = wasOffline;
    }
  }
}

let serverCheck: Promise<boolean> | undefined;

/** Shares one check among all callers, since a screen may lack many pictures for days while there is no connection. */
function waitForServer(): Promise<boolean> {
  serverCheck ??= pollUntilBack().finally(() => {
    serverCheck = undefined;
  });
  return serverCheck;
}

async function pollUntilBack(): Promise<boolean> {
  if (await doesServerRespond()) return false;
  setLost(true);
  let pause = FIRST_PAUSE_MS;
  while (!(await doesServerRespond())) {
    // The server may not respond right after the browser is online again, so the pauses start short again.
    const isBack = await pauseUntilOnline(pause);
    pause = isBack ? FIRST_PAUSE_MS : Math.min(2 * pause, LONGEST_PAUSE_MS);
  }
  setLost(false);
  return true;
}

function setLost(isLost: boolean) {
  connection.isLost = isLost;
  connection.onChange();
}

const doesServerRespond = () =>
  fetchAppFile('/files.sw.js', { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  );

/** Resolves after `ms`, or as soon as the browser goes online, to whether it went online. */
const pauseUntilOnline = (ms: number) =>
  new Promise<boolean>((resolve) => {
    const end = (isBack: boolean) => {
      clearTimeout(timer);
      self.removeEventListener('online', handleOnline);
      resolve(isBack);
    };
    const handleOnline = () => end(true);
    const timer = setTimeout(() => end(false), ms);
    self.addEventListener('online', handleOnline);
  });
