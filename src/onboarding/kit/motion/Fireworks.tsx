import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { isHeavyDay } from '@/moments/celebrations';
import { after, to } from '@/ui/motion/steps';
import { AppColors } from '@/ui/theme/AppColors';

const BURSTS = [
  { x: 0.5, y: 0.3, delay: 0, radius: 120 },
  { x: 0.2, y: 0.44, delay: 190, radius: 92 },
  { x: 0.82, y: 0.38, delay: 340, radius: 100 },
];
const DOTS_PER_BURST = 12;
const COLORS = [AppColors.purple, AppColors.accentFill.light, '#FF8FB1', '#FFC24B', '#4ECDC4'];
const BURST_MS = 900;
const FALL = 16;

/** Three bursts of colored dots over the parent. They play once, and not after a first page with a heavy mood. */
export function Fireworks({ delay = 0 }: { delay?: number }) {
  const [isHeavy] = useState(() => isHeavyDay());
  if (isHeavy) return null;
  return (
    <View pointerEvents="none" aria-hidden style={StyleSheet.absoluteFill}>
      {BURSTS.map((burst, seed) => (
        <FireworkBurst key={seed} {...burst} delay={delay + burst.delay} seed={seed} />
      ))}
    </View>
  );
}

type Dot = { x: number; y: number; size: number; color: string | undefined };

const dotsOf = (radius: number, seed: number): Dot[] =>
  Array.from({ length: DOTS_PER_BURST }, (_, dot) => {
    const angle = (dot / DOTS_PER_BURST) * 2 * Math.PI + 0.7 * seed + 0.11 * dot;
    const distance = radius * (0.62 + ((7 * dot + 3 * seed) % 10) / 26);
    return {
      x: Math.cos(angle) * distance,
      y: Math.sin(angle) * distance,
      size: 5 + ((dot + seed) % 3) * 2,
      color: COLORS[(dot + seed) % COLORS.length],
    };
  });

function FireworkBurst(props: { x: number; y: number; delay: number; radius: number; seed: number }) {
  const { x, y, delay, radius, seed } = props;
  const [dots] = useState(() => dotsOf(radius, seed));
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(after(delay, to(1, BURST_MS, Easing.out(Easing.cubic))));
    return () => cancelAnimation(progress);
  }, [delay, progress]);
  return (
    <View style={[styles.origin, { left: `${x * 100}%`, top: `${y * 100}%` }]}>
      {dots.map((dot, index) => (
        <FireworkDot key={index} dot={dot} progress={progress} />
      ))}
    </View>
  );
}

function FireworkDot({ dot, progress }: { dot: Dot; progress: SharedValue<number> }) {
  const { x, y, size, color } = dot;
  const flying = useAnimatedStyle(() => {
    const at = progress.get();
    return {
      opacity: interpolate(at, [0, 0.12, 0.7, 1], [0, 1, 1, 0]),
      transform: [
        { translateX: x * at },
        { translateY: interpolate(at, [0, 0.7, 1], [0, 0.86 * y, y + FALL]) },
        { scale: interpolate(at, [0, 0.12, 1], [0.4, 1, 0.35]) },
      ],
    };
  });
  const look = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return <Animated.View style={[styles.dot, look, flying]} />;
}

const styles = StyleSheet.create({
  origin: { position: 'absolute', width: 0, height: 0 },
  dot: { position: 'absolute' },
});
