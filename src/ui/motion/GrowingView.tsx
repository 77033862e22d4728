import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { to } from '@/ui/motion/steps';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';

const GROW_MS = 260;

/** Grows and shrinks smoothly when its content changes, so that a sheet around it doesn't jump. */
export function GrowingView({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const reduceMotion = usePrefersReducedMotion();
  /** Undefined until the content has been measured. */
  const height = useSharedValue<number | undefined>(undefined);
  const heightStyle = useAnimatedStyle(() => ({ height: height.get() }));
  return (
    <Animated.View style={heightStyle}>
      <View
        style={style}
        onLayout={({ nativeEvent: { layout } }) =>
          height.set(height.get() === undefined || reduceMotion ? layout.height : to(layout.height, GROW_MS))
        }
      >
        {children}
      </View>
    </Animated.View>
  );
}
