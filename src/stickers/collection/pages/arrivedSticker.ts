import { createContext, useContext, useState } from 'react';
import { useStickerBook } from '@/stickers/store/stickerBook';
import { useScreenFocused } from '@/ui/motion/visible/useScreenFocused';

/** The sticker that was won on the way back to the book: its page shows it first. */
export const ArrivedStickerContext = createContext<number | null>(null);

export const useHasArrived = (id: number): boolean => useContext(ArrivedStickerContext) === id;

/** Tells what has come since another screen went in front of the book. */
export function useArrivedSticker(): number | null {
  const newest = useStickerBook().unlockedStickers.at(-1) ?? null;
  const isInFront = useScreenFocused();
  const [known, setKnown] = useState({ newest, isInFront });
  if (known.isInFront !== isInFront) setKnown({ newest: isInFront ? known.newest : newest, isInFront });
  return isInFront && newest !== known.newest ? newest : null;
}
