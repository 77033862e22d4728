import { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { easeOutCubic, progressOf } from '@/ui/motion/progress';

/** Returns a style that slides a view up into its place when the clock reaches `startSeconds`. */
export function useRise(clock: SharedValue<number>, startSeconds: number, distance = 14, duration = 0.32) {
  return useAnimatedStyle(() => {
    const progress = easeOutCubic(progressOf(clock.get(), startSeconds, duration));
    return { opacity: progress, transform: [{ translateY: (1 - progress) * distance }] };
  });
}
