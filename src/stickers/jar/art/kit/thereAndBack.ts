import { ReduceMotion, withSequence, withTiming, type WithTimingConfig } from 'react-native-reanimated';

type Way = Required<Pick<WithTimingConfig, 'duration' | 'easing'>>;

/** Out to a value and back to 0, in place of what still runs. Called on the thread that draws. */
export function thereAndBack(value: number, out: Way, back: Way): number {
  'worklet';
  const reduceMotion = ReduceMotion.Never;
  return withSequence(
    reduceMotion,
    withTiming(value, { ...out, reduceMotion }),
    withTiming(0, { ...back, reduceMotion }),
  );
}
