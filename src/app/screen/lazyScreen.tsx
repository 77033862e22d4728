import { lazy, Suspense, type ComponentType } from 'react';

type Load<Props> = () => Promise<ComponentType<Props>>;

const loads: (() => Promise<unknown>)[] = [];

/** A screen that the first one can do without: its code comes later, and at the latest when it opens. */
export function lazyScreen<Props extends object>(load: Load<Props>): ComponentType<Props> {
  loads.push(load);
  const Screen = lazy(async () => ({ default: await load() }));
  return (props) => (
    <Suspense fallback={null}>
      <Screen {...props} />
    </Suspense>
  );
}

/** Fetches all of them, so that they open at once. */
export async function loadLazyScreens(): Promise<void> {
  await Promise.allSettled(loads.map((load) => load()));
}
