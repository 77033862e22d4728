import { reducedMotion } from '@/platform/accessibility';

/** One full turn, shared out among all items. */
const IDLE_SHAKE_PERIOD_MS = 3000;
/** Between two shakes at least. */
const IDLE_SHAKE_SPACING_MS = 500;

export type Shaker = { shake: () => void };

/** Lets things shake one at a time, in turn. */
export function createShakeConductor({
  periodMs = IDLE_SHAKE_PERIOD_MS,
  spacingMs = IDLE_SHAKE_SPACING_MS,
} = {}) {
  let queue: Shaker[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const wait = () => {
    timer = setTimeout(turn, Math.max(periodMs / Math.max(queue.length, 1), spacingMs));
  };
  const turn = () => {
    timer = undefined;
    const [next, ...others] = queue;
    if (!next) return;
    queue = [...others, next];
    if (!reducedMotion.get()) next.shake();
    wait();
  };

  return {
    /** The newcomer is last; a turn that is due stays due. Returns how to leave. */
    register(item: Shaker): () => void {
      if (!queue.includes(item)) queue = [...queue, item];
      if (timer === undefined) wait();
      return () => {
        queue = queue.filter((other) => other !== item);
        if (queue.length === 0) stop();
      };
    },
    size: () => queue.length,
    reset() {
      queue = [];
      stop();
    },
  };
}

/** The one that all idle things of the app share. */
export const idleShakeConductor = createShakeConductor();
