// Moves things together with a phone's keyboard. Phones report its new height as soon as it starts to move.
import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { SETTLE_EASING } from '../motion/curves';
import { to } from '../motion/steps';
import { usePrefersReducedMotion } from '../motion/usePrefersReducedMotion';
import { useAndroidKeyboardHeight } from './useAndroidKeyboardHeight';

/** How long the keyboard takes to open or close. */
const KEYBOARD_MS = 250;

const moveWithKeyboard = (value: number) => to(value, KEYBOARD_MS, SETTLE_EASING);

/**
 * Returns the height that the keyboard covers, also while it opens or closes. If `isAnimated` is false, the value changes
 * at once.
 */
export function useMovingKeyboardHeight(isAnimated = true): SharedValue<number> {
  const height = useAndroidKeyboardHeight();
  const movingHeight = useSharedValue(height);
  const moves = !usePrefersReducedMotion() && isAnimated;
  useEffect(() => movingHeight.set(moves ? moveWithKeyboard(height) : height), [movingHeight, height, moves]);
  return movingHeight;
}

/** Returns the style of something that appears above the keyboard when it opens, so that both rise together. */
export function useRiseWithKeyboard() {
  const keyboardHeight = useAndroidKeyboardHeight();
  const [start] = useState(usePrefersReducedMotion() ? 0 : keyboardHeight);
  const distance = useSharedValue(start);
  useEffect(() => {
    if (start > 0) distance.set(moveWithKeyboard(0));
  }, [distance, start]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: distance.get() }] }));
}

/** Returns whether the keyboard is still opening. */
export function useKeyboardOpening(): boolean {
  const isUp = useAndroidKeyboardHeight() > 0;
  const [hasOpened, setHasOpened] = useState(isUp);
  useEffect(() => {
    const timer = setTimeout(() => setHasOpened(isUp), isUp ? KEYBOARD_MS : 0);
    return () => clearTimeout(timer);
  }, [isUp]);
  return isUp && !hasOpened;
}
