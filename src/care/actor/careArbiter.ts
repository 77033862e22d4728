import { createStore } from '@/app/runtime/store';
import { pause } from '@/app/runtime/waiting/pause';

export type CareHolder = 'feed' | 'pet' | 'play' | 'gift';
/** Tells the holder who takes the cat from it: nobody when the user leaves. Putting things away may take a moment. */
type Cut = (next: CareHolder | null) => Promise<void> | void;

/** From its game the cat walks home, whoever takes it. */
const WALK_HOME_MS = 320;
/** A dish comes once it is there. */
const BEFORE_DISH_MS = 240;

/** Only one action has the cat at a time. */
export function createCareArbiter({ stepHome }: { stepHome: (ms: number) => Promise<void> }) {
  const holder = createStore<CareHolder | null>(null);
  let cutHolder: Cut = () => {};
  const walkToDish = async () => {
    await pause(BEFORE_DISH_MS);
    // Another game may lead it elsewhere by now.
    if (holder.get() !== 'play') await stepHome(WALK_HOME_MS);
  };

  return {
    holder,
    /** Cuts whoever had it. The cat may be moved once the promise has settled, if there is one. */
    take(next: CareHolder, cut: Cut): Promise<void> | null {
      const before = holder.get();
      const cutBefore = cutHolder;
      cutHolder = cut;
      holder.set(next);
      if (before === null || before === next) return null;
      const putAway = cutBefore(next);
      if (before !== 'play') return putAway ?? null;
      if (next === 'feed') return walkToDish();
      void stepHome(WALK_HOME_MS);
      return null;
    },
    release(from: CareHolder) {
      if (holder.get() === from) holder.set(null);
    },
    cut() {
      const had = holder.get() !== null;
      holder.set(null);
      if (had) void cutHolder(null);
    },
  };
}

export type CareArbiter = ReturnType<typeof createCareArbiter>;
