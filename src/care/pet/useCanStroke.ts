import { useFeed } from '@/care/feed/FeedProvider';
import { useCareWindow } from '@/care/window/CareWindowContext';

/** With its mouth full the cat isn't to be disturbed. */
export function useCanStroke(): boolean {
  const { selected, isClosing } = useCareWindow();
  const { phase } = useFeed().shown.state;
  return selected === 'pet' && !isClosing && phase !== 'biting' && phase !== 'finishing';
}
