import { Easing, FadeIn, FadeInDown, ReduceMotion } from 'react-native-reanimated';

const RISE = 24;

/** Cards rise from just below their place. */
export const cardEntering = (isStill: boolean) =>
  isStill
    ? FadeIn.duration(150).reduceMotion(ReduceMotion.Never)
    : FadeInDown.duration(280)
        .easing(Easing.bezier(0.2, 0.9, 0.3, 1).factory())
        .withInitialValues({ transform: [{ translateY: RISE }] })
        .reduceMotion(ReduceMotion.Never);
