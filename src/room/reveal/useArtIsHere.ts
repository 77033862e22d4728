import { useEffect, useLayoutEffect, useState } from 'react';
import { useStore } from '@/app/runtime/useStore';
import type { RoomArtGate } from '@/room/scene/artGate';
import { createFirstPaint } from '@/room/screen/firstPaint/createFirstPaint';

/** Longest wait for a picture. */
const PATIENCE_MS = 2000;

/** Whether all pictures below the gate have come. */
export function useArtIsHere(): { isHere: boolean; gate: RoomArtGate } {
  const [paint] = useState(createFirstPaint);
  // After the pictures of the same drawing were announced.
  useLayoutEffect(() => paint.setReady({ laidOut: true, hydrated: true, held: false }), [paint]);
  useEffect(() => {
    const timer = setTimeout(paint.reveal, PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [paint]);
  return { isHere: useStore(paint.revealed), gate: paint.gate };
}
