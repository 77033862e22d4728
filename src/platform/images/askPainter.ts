import type { painter } from './painter';

type Painter = typeof painter;
type Name = keyof Painter;
type Result<Work extends Name> = Awaited<ReturnType<Painter[Work]>>;

export type Order = { [Work in Name]: { name: Work; details: Parameters<Painter[Work]> } }[Name];
export type Answer<Work extends Name = Name> = { result?: Result<Work>; error?: string };

/** Adding many photos takes half as long with three. */
const PAINTERS = 3;

const workers: (Worker | undefined)[] = [];
let turn = 0;

/** Has a picture painted off the page's own thread, which stays free to answer the user. */
export async function askPainter<Work extends Name>(
  name: Work,
  ...details: Parameters<Painter[Work]>
): Promise<Result<Work>> {
  const place = (turn += 1) % PAINTERS;
  const worker = (workers[place] ??= new Worker(new URL('./painter.worker', window.location.href)));
  const { port1, port2 } = new MessageChannel();
  const answered = new AbortController();
  const { result, error } = await new Promise<Answer<Work>>((resolve) => {
    const fail = ({ message }: ErrorEvent) => {
      workers[place] = undefined;
      resolve({ error: `The painter stopped: ${message}` });
    };
    worker.addEventListener('error', fail, { signal: answered.signal });
    port1.onmessage = ({ data }: MessageEvent<Answer<Work>>) => resolve(data);
    worker.postMessage({ name, details }, [port2]);
  });
  answered.abort();
  port1.close();
  if (!result) throw new Error(error);
  return result;
}
