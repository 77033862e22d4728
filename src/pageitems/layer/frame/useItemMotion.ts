import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { to } from '@/ui/motion/steps';
import type { FrameLook } from './ItemFrameProps';

type Place = { x: number; y: number; scale: number; rotation: number };

/** Where the item is at this moment, for all that moves with it. */
export type ItemMotion = { [Name in keyof Place]: SharedValue<number> } & {
  /** A finger leads. */
  isHeld: SharedValue<boolean>;
};

/** Follows the record, except while a finger leads; a change that the record doesn't take over is taken back. */
export function useItemMotion(look: Pick<FrameLook, 'position' | 'scale' | 'rotation'>) {
  const { position: { x, y } = { x: 0, y: 0 }, scale, rotation } = look;
  const motion: ItemMotion = {
    x: useSharedValue(x),
    y: useSharedValue(y),
    scale: useSharedValue(scale),
    rotation: useSharedValue(rotation),
    isHeld: useSharedValue(false),
  };
  const recorded = useRef<Place>({ x, y, scale, rotation });
  const follow = useEffectEvent((place: Place) => {
    recorded.current = place;
    goTo(motion, place, 0);
  });
  useLayoutEffect(() => follow({ x, y, scale, rotation }), [x, y, scale, rotation]);
  return {
    motion,
    /** The host has heard of a change. */
    reported: () => void setTimeout(() => goTo(motion, recorded.current, RETURN_MS), ANSWER_MS),
  };
}

const ANSWER_MS = 60;
const RETURN_MS = 180;

function goTo(motion: ItemMotion, place: Place, duration: number) {
  if (motion.isHeld.get()) return;
  for (const name of ['x', 'y', 'scale', 'rotation'] as const) {
    if (motion[name].get() === place[name]) continue;
    motion[name].set(duration > 0 ? to(place[name], duration) : place[name]);
  }
}
