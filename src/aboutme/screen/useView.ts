import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The size of a screen's view. One that lies below another is laid out with none, and keeps its last. */
export function useView() {
  const [view, setView] = useState({ width: 0, height: 0 });
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    if (width > 0 && height > 0)
      setView((now) => (now.width === width && now.height === height ? now : { width, height }));
  };
  return [view, onLayout] as const;
}
