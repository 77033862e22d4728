import { useEffect, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { after, to } from '@/ui/motion/steps';

const RISE = 12;
const RISE_MS = 400;
const CURVE = Easing.bezier(0, 0, 0.58, 1);

/** Makes its children appear by rising slightly while they fade in. */
export function RiseIn(props: {
  delay?: number;
  style?: StyleProp<ViewStyle>;
  still?: boolean;
  children?: ReactNode;
}) {
  const { delay = 0, still = false } = props;
  const progress = useSharedValue(still ? 1 : 0);
  useEffect(() => {
    if (still) {
      progress.set(1);
      return undefined;
    }
    progress.set(after(delay, to(1, RISE_MS, CURVE)));
    return () => cancelAnimation(progress);
  }, [delay, still, progress]);
  const rising = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: RISE * (1 - progress.get()) }],
  }));
  return <Animated.View style={[props.style, rising]}>{props.children}</Animated.View>;
}
