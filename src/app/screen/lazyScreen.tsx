import { NavigationContext } from '@react-navigation/native';
import { Suspense, use, type ComponentType } from 'react';
import { withTexts } from '@/ui/locale/withTexts';
import { ErrorBoundary } from '@/ui/views/ErrorBoundary';
import { PageFailed } from './PageFailed';

const loads: (() => Promise<unknown>)[] = [];

/** A screen that the first one can do without: its code comes later, and at the latest when it opens. */
export function lazyScreen<Props extends object>(
  fetchScreen: () => Promise<ComponentType<Props>>,
): ComponentType<Props> {
  let loading: Promise<ComponentType<Props>> | undefined;
  const load = () => (loading ??= readableAtOnce(withTexts(fetchScreen)));
  const forget = () => {
    loading = undefined;
  };
  loads.push(() => load().catch(forget));

  const Loaded = (props: Props) => {
    const Screen = use(load());
    return <Screen {...props} />;
  };
  const Failed = ({ onRetry }: { onRetry: () => void }) => {
    const navigation = use(NavigationContext);
    const goBack = () => {
      forget();
      onRetry();
      if (navigation?.canGoBack()) navigation.goBack();
    };
    return <PageFailed onRetry={goBack} />;
  };
  return (props) => (
    <ErrorBoundary name="Screen" Fallback={Failed}>
      <Suspense fallback={null}>
        <Loaded {...props} />
      </Suspense>
    </ErrorBoundary>
  );
}

/** Lets `use` read what has come already; else it would leave the screen empty for a moment. */
function readableAtOnce<T>(promise: Promise<T>) {
  promise.then(
    (value) => Object.assign(promise, { status: 'fulfilled', value }),
    () => undefined,
  );
  return promise;
}

/** Fetches all of them, and those that come with them, so that they open at once. */
export async function loadLazyScreens(): Promise<void> {
  while (loads.length > 0) await Promise.all(loads.splice(0).map((load) => load()));
}
