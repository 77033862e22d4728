import { createStore } from '@/app/runtime/store';
import { pause } from '@/care/rules/pause';

export type CareHolder = 'feed' | 'pet' | 'play' | 'gift';
/** Tells the holder that the cat is taken from it; it may take a moment to put things away. */
type Cut = () => Promise<void> | void;

/** From its game the cat first walks home; who hands it a treasure doesn't wait for that. */
const WALKS_HOME: Partial<Record<CareHolder, { waitMs: number; ms: number; awaited: boolean }>> = {
  feed: { waitMs: 240, ms: 320, awaited: true },
  gift: { waitMs: 0, ms: 320, awaited: false },
};

/** Only one action has the cat at a time. */
export function createCareArbiter({ stepHome }: { stepHome: (ms: number) => Promise<void> }) {
  const holder = createStore<CareHolder | null>(null);
  let cutHolder: Cut = () => {};

  return {
    holder,
    /** Cuts whoever had it. The cat may be moved once the promise has settled, if there is one. */
    take(next: CareHolder, cut: Cut): Promise<void> | null {
      const before = holder.get();
      const cutBefore = cutHolder;
      cutHolder = cut;
      holder.set(next);
      if (before === null || before === next) return null;
      const putAway = cutBefore();
      const home = before === 'play' && WALKS_HOME[next];
      if (!home) return putAway ?? null;
      return (async () => {
        await pause(home.waitMs);
        // Somebody else may lead it elsewhere by now.
        if (holder.get() !== next) return;
        const there = stepHome(home.ms);
        if (home.awaited) await there;
      })();
    },
    release(from: CareHolder) {
      if (holder.get() === from) holder.set(null);
    },
    cut() {
      const had = holder.get() !== null;
      holder.set(null);
      if (had) void cutHolder();
    },
  };
}

export type CareArbiter = ReturnType<typeof createCareArbiter>;
