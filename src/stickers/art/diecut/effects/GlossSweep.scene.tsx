import { LinearGradient, Rect } from '@shopify/react-native-skia';
import { useEffect } from 'react';
import {
  cancelAnimation,
  ReduceMotion,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { STANDARD_EASING } from '@/ui/motion/curves';
import { to, sequence, after, repeatForever } from '@/ui/motion/steps';
import type { GlossMaterial } from '../../tierStyles';

/** A streak of light that crosses the sticker from time to time. */
export function GlossSweep({ size, material }: { size: number; material: GlossMaterial }) {
  const { angle, bandWidth, colors, locations, sweepMs, periodMs } = material;
  const sweep = useSharedValue(0);
  useEffect(() => {
    const jump = { duration: 0, reduceMotion: ReduceMotion.Never };
    const cycle = sequence(
      withTiming(0, jump),
      to(1, sweepMs, STANDARD_EASING),
      after(periodMs - sweepMs, withTiming(1, jump)),
    );
    sweep.set(repeatForever(cycle));
    return () => cancelAnimation(sweep);
  }, [sweep, sweepMs, periodMs]);

  const width = size * bandWidth;
  const radians = (angle * Math.PI) / 180;
  const [across, down] = [Math.sin(radians), -Math.cos(radians)];
  const halfLength = (width * Math.abs(across) + size * Math.abs(down)) / 2;
  const transform = useDerivedValue(() => [{ translateX: (size - width) * (1.2 - 1.8 * sweep.get()) }]);
  return (
    <Rect width={width} height={size} transform={transform}>
      <LinearGradient
        start={{ x: width / 2 - halfLength * across, y: size / 2 - halfLength * down }}
        end={{ x: width / 2 + halfLength * across, y: size / 2 + halfLength * down }}
        colors={[...colors]}
        positions={[...locations]}
      />
    </Rect>
  );
}
