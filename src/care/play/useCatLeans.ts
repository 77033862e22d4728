import { useAnimatedReaction } from 'react-native-reanimated';
import { clamp } from '@/app/runtime/clamp';
import { useCareWindow } from '@/care/window/CareWindowContext';

const MOST = 6;
/** So far away the cat leans by one point. */
const PER_POINT = 20;

/** The cat leans after whatever moves there, before it makes up its mind. Gives its place across the screen. */
export function useCatLeans(toyX: () => number): void {
  const { actor, view } = useCareWindow();
  const { leanX, offsetX, isLed } = actor.values;
  const home = view.zoom.feet.x;
  useAnimatedReaction(toyX, (x) => {
    if (!isLed.get()) return;
    const lean = (x - home - offsetX.get()) / PER_POINT;
    leanX.set(clamp(lean, -MOST, MOST));
  });
}
