import { StyleSheet, type DimensionValue } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { FourPointSparkle } from '@/ui/marks/marks';
import { phaseShift, twinkleOpacity } from './phase';

type TwinkleStarProps = {
  progress: SharedValue<number>;
  phase: number;
  size: number;
  color?: string;
  position: { top: DimensionValue; start?: DimensionValue; left?: DimensionValue };
  elementId?: string;
};

/** A star that shines once in each loop of `progress`, which runs from 0 to 1. */
export function TwinkleStar({ progress, phase, size, color, position, elementId }: TwinkleStarProps) {
  const starStyle = useAnimatedStyle(() => {
    const opacity = twinkleOpacity(phaseShift(progress.get(), phase));
    return { opacity, transform: [{ scale: 0.6 + 0.4 * opacity }] };
  });
  return (
    <Animated.View style={[styles.star, position, starStyle]} testID={elementId} aria-hidden>
      <FourPointSparkle size={size} color={color} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ star: { position: 'absolute', pointerEvents: 'none' } });
