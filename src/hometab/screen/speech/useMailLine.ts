import { useStore } from '@/base/runtime/useStore';
import { useNewsLine } from '@/room/cat/timing/useNewsLine';
import { mailNews } from './mailNews';
import type { NewsTiming } from './useNewsTiming';

/** Makes the cat mention waiting mail once. */
export function useMailLine(timing: NewsTiming) {
  const news = useStore(mailNews);
  return useNewsLine({
    ...timing,
    waiting: news !== null,
    text: () => news ?? '',
    onEnd: () => mailNews.set(null),
  });
}
