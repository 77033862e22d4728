import { useStore } from '@/app/runtime/useStore';
import { useNewsLine } from '@/room/cat/timing/useNewsLine';
import { letterNews } from './letterNews';
import type { NewsRoom } from './useNewsRoom';

/** The cat tells once that there is mail. */
export function useLetterLine(room: NewsRoom) {
  const news = useStore(letterNews);
  return useNewsLine({
    ...room,
    waiting: news !== null,
    text: () => news ?? '',
    onEnd: () => letterNews.set(null),
  });
}
