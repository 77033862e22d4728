import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { Path, Svg } from 'react-native-svg';
import type { SkyBox } from '../types';
import { useWeatherClock } from './useWeatherClock';

type Props = {
  box: SkyBox;
  /** How long it takes from the upper edge to the lower one. */
  fallMs: number;
  /** All that falls, as one shape; `lap` is 0 for the box itself and -1 for the box above it. */
  draw: (lap: 0 | -1) => string;
  color: string;
  opacity: number;
  /** The width of strokes; without it the shape is filled. */
  stroke?: number;
  /** How far it is blown to either side on its way. */
  sway?: number;
};

/** Rain or snow as one picture that falls by its own height, again and again. */
export function FallingSheet({ box, fallMs, draw, color, opacity, stroke, sway = 0 }: Props) {
  const clock = useWeatherClock(fallMs);
  const { width, height } = box;
  const fall = useAnimatedStyle(() => ({
    willChange: 'transform',
    transform: [
      { translateX: sway && Math.sin(clock.get() * 2 * Math.PI) * sway },
      { translateY: clock.get() * height },
    ],
  }));
  const paint = stroke ? { stroke: color, strokeWidth: stroke, fill: 'none' } : { fill: color };
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.sheet, { left: -sway, top: -height, width: width + 2 * sway, height: 2 * height }, fall]}
    >
      <Svg
        width={width + 2 * sway}
        height={2 * height}
        viewBox={`${-sway} ${-height} ${width + 2 * sway} ${2 * height}`}
      >
        <Path d={draw(0) + draw(-1)} {...paint} opacity={opacity} strokeLinecap="round" />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ sheet: { position: 'absolute' } });
