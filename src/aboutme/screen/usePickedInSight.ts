import { useEffect, useEffectEvent, useState } from 'react';
import { useLowWindow } from '@/ui/views/useLowWindow';
import type { Box, Point } from '../sky/layout/boxes';
import type { AboutMeCamera } from '../sky/useAboutMeCamera';

/** Most names are no longer. */
const NAME_ROOM = 130;
const NAME_HEIGHT = 40;

/** The card of the picked star, and how much of the sky it covers from below. */
export function useCardBox(isOpen: boolean, height: number) {
  const [card, setCard] = useState<Box | null>(null);
  const isBeside = useLowWindow();
  return { card, setCard, covered: isOpen && card && !isBeside ? height - card.y : 0 };
}

type Sky = { card: Box | null; stars: ReadonlyMap<string, Point>; camera: AboutMeCamera };

/** The card must not cover the star that it tells about. */
export function usePickedInSight(pickedId: string | undefined, { card, stars, camera }: Sky) {
  // Beside the card on a low screen, else above it.
  const isBeside = useLowWindow();
  const clear = useEffectEvent(({ x, y }: Box) => {
    const at = pickedId && stars.get(pickedId);
    if (!at) return;
    const size = camera.scale.get();
    const isCovered = isBeside
      ? at.x * size + camera.translateX.get() > x - NAME_ROOM
      : at.y * size + camera.translateY.get() > y - NAME_HEIGHT;
    // It may be flying to where the card has just come up.
    if (isCovered || camera.isFlying()) camera.flyTo(at, isBeside ? x / 2 : undefined);
  });
  useEffect(() => {
    if (pickedId && card) clear(card);
  }, [pickedId, card]);
}
