import { useNavigation, type EventArg } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onBack } from '@/platform/back';

type Gestures = {
  addListener: (event: 'gestureEnd', listener: (event: EventArg<string>) => void) => () => void;
};

/** Runs when the user goes back by the system's button or by a swipe; true takes the press. */
export function useGoBackHandler(handler: () => boolean) {
  const navigation = useNavigation<Gestures>();
  const goBack = useEffectEvent(handler);
  useEffect(() => {
    const stops = [onBack(() => goBack()), navigation.addListener('gestureEnd', () => void goBack())];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);
}
