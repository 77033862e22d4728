import { useEffect, useState, type ComponentType } from 'react';
import { withTexts } from '@/ui/locale/withTexts';
import { useAppActive } from '@/ui/motion/visible/useAppActive';
import { ErrorBoundary } from '@/ui/views/ErrorBoundary';
import { afterFirstScreen } from './firstScreen';

/** A host whose code comes once the first screen stands. What didn't arrive is asked for again when the user comes back. */
export function lazyHost<Props extends object>(
  fetchHost: () => Promise<ComponentType<Props>>,
): ComponentType<Props> {
  return function LazyHost(props: Props) {
    const isActive = useAppActive();
    const [Host, setHost] = useState<ComponentType<Props> | null>(null);
    useEffect(() => {
      if (Host || !isActive) return;
      const load = () => withTexts(fetchHost).then((Arrived) => setHost(() => Arrived));
      return afterFirstScreen(() => void load().catch(() => undefined)).cancel;
    }, [Host, isActive]);
    return (
      Host && (
        <ErrorBoundary name="Host">
          <Host {...props} />
        </ErrorBoundary>
      )
    );
  };
}
