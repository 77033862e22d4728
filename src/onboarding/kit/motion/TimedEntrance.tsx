import { useEffect, useState, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { SETTLE_EASING } from '@/ui/motion/curves';
import { offerEntranceStyle, type EntranceStep } from '@/ui/motion/entranceStep';
import { to } from '@/ui/motion/steps';

const ENTRANCE_AT_REST: ViewStyle = { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] };

const SETTLED_AFTER_MS = 50;

/** A part of a screen that appears at its time on the screen's timeline. It can't be touched before that. */
export function TimedEntrance(props: {
  step: EntranceStep;
  started: boolean;
  reduceMotion: boolean;
  fromScale?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}) {
  const { step, started, reduceMotion, fromScale = 1 } = props;
  const { durationMs, risePt } = step;
  const progress = useSharedValue(0);
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    if (!started) return undefined;
    progress.set(to(1, durationMs, SETTLE_EASING));
    const timer = setTimeout(() => setIsSettled(true), durationMs + SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, [started, durationMs, progress]);

  const entering = useAnimatedStyle(() => {
    const { opacity, transform } = offerEntranceStyle({ risePt }, progress.get(), reduceMotion);
    const scale = reduceMotion ? 1 : fromScale + (1 - fromScale) * progress.get();
    return { opacity, transform: [...(Array.isArray(transform) ? transform : []), { scale }] };
  });
  return (
    <Animated.View
      testID={props.testID}
      pointerEvents={started ? 'auto' : 'none'}
      aria-hidden={!started}
      importantForAccessibility={started ? 'auto' : 'no-hide-descendants'}
      style={[props.style, entering, isSettled && ENTRANCE_AT_REST]}
    >
      {props.children}
    </Animated.View>
  );
}
