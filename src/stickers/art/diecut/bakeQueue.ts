type Job = { tag: string; start: () => void };

/**
 * Creates a queue that runs up to `inFlight` jobs at a time. Jobs for which `first` returns true start before all
 * others, and older jobs before newer ones.
 */
export function createBakeQueue({
  inFlight: maxRunning,
  first: isPreferred,
}: {
  inFlight: number;
  first: (tag: string) => boolean;
}) {
  const waiting: Job[] = [];
  let running = 0;

  const startNext = () => {
    if (running >= maxRunning || waiting.length === 0) return;
    const preferred = waiting.findIndex(({ tag }) => isPreferred(tag));
    const [next] = waiting.splice(Math.max(preferred, 0), 1);
    running += 1;
    next?.start();
    startNext();
  };

  return {
    run: <T>(job: () => Promise<T>, tag: string): Promise<T> =>
      new Promise((resolve, reject) => {
        const start = () => {
          const ended = job().finally(() => {
            running -= 1;
            startNext();
          });
          ended.then(resolve, reject);
        };
        waiting.push({ tag, start });
        startNext();
      }),
  };
}
