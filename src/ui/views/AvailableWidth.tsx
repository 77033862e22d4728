import { createContext, useContext, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

const WidthContext = createContext<number | null>(null);

/** Lets the content of a narrow frame lay out for the frame instead of the window; null gives the window back. */
export function AvailableWidthProvider(props: { width: number | null; children: ReactNode }) {
  return <WidthContext value={props.width}>{props.children}</WidthContext>;
}

export function useAvailableWidth(): number {
  const window = useWindowDimensions().width;
  return useContext(WidthContext) ?? window;
}
