import { createContext, useContext, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

const WidthContext = createContext<number | null>(null);

/**
 * Tells the content how wide its frame is, for layouts that would else use the window's width. Null stands for the
 * window.
 */
export function AvailableWidthProvider(props: { width: number | null; children: ReactNode }) {
  return <WidthContext value={props.width}>{props.children}</WidthContext>;
}

export function useAvailableWidth(): number {
  const window = useWindowDimensions().width;
  return useContext(WidthContext) ?? window;
}
