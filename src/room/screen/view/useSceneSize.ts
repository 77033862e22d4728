import { useLayoutEffect, useRef, useState, type ComponentRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';
import { sceneLayout } from '@/room/scene/sceneLayout';
import { useSideWidth } from '@/ui/views/useSideWidth';
import { useLeastYard } from '../house/yardRoom';

type Size = { width: number; height: number };

/** In a lower window the scene keeps this height, and can be pulled up. */
const LEAST_SCENE_HEIGHT = 500;

/** How large the screen is, and the scene on it. In a low window it leaves room for what stands beside it. */
export function useSceneSize({ isShared }: { isShared: boolean }) {
  const screen = useRef<ComponentRef<typeof View>>(null);
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });
  const side = useSideWidth(size.width);
  const width = size.width - (isShared ? side : 0);
  const leastYard = useLeastYard(width);
  // The system tells of it only after the first drawing, which would be without a scene.
  useLayoutEffect(() => {
    const { offsetWidth = 0, offsetHeight = 0 } = screen.current ?? {};
    setSize(changed({ width: offsetWidth, height: offsetHeight }));
  }, []);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setSize(changed(layout));
  const layout = sceneLayout(width, Math.max(size.height, LEAST_SCENE_HEIGHT), leastYard);
  return { screen, size, layout, laidOut: size.width > 0, measure };
}

const changed =
  ({ width, height }: Size) =>
  (size: Size) => {
    const isSame = width === size.width && height === size.height;
    // A covered screen has no size.
    return isSame || width === 0 || height === 0 ? size : { width, height };
  };
