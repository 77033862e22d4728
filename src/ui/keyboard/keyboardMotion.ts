// Moves things together with a phone's keyboard. Phones report its new height as soon as it starts to move.
import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { SETTLE_EASING } from '../motion/curves';
import { to } from '../motion/steps';
import { useAndroidKeyboardHeight } from './useAndroidKeyboardHeight';

/** How long the keyboard takes to open or close. */
const KEYBOARD_MS = 250;

const moveWithKeyboard = (value: number) => to(value, KEYBOARD_MS, SETTLE_EASING);

/**
 * Returns the height that the keyboard covers, also while it opens or closes. While `isDisplayed` is false, the value
 * changes without an animation.
 */
export function useMovingKeyboardHeight(isDisplayed = true): SharedValue<number> {
  const height = useAndroidKeyboardHeight();
  const movingHeight = useSharedValue(height);
  useEffect(
    () => movingHeight.set(isDisplayed ? moveWithKeyboard(height) : height),
    [movingHeight, height, isDisplayed],
  );
  return movingHeight;
}

/** Returns the style of something that appears above the keyboard when it opens, so that both rise together. */
export function useRiseWithKeyboard() {
  const [keyboardHeight] = useState(useAndroidKeyboardHeight());
  const distance = useSharedValue(keyboardHeight);
  useEffect(() => {
    if (keyboardHeight > 0) distance.set(moveWithKeyboard(0));
  }, [distance, keyboardHeight]);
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
