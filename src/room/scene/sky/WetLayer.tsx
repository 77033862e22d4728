import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

type Props = {
  wetness: SharedValue<number>;
  /** Shows what belongs to dry weather instead. */
  invert?: boolean;
  children?: ReactNode;
  testID?: string;
};

/** Lies over the dry drawing and shows the wet one as far as the weather is wet. */
export function WetLayer({ wetness, invert = false, children, testID }: Props) {
  const fade = useAnimatedStyle(() => ({ opacity: invert ? 1 - wetness.get() : wetness.get() }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fade]} pointerEvents="none" testID={testID}>
      {children}
    </Animated.View>
  );
}
