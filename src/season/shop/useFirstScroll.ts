import { useEffect, useRef, useState, type ComponentRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { todayRowScrollTarget } from '../track/todayRowScrollTarget';

/** Whatever isn't measured by then doesn't keep anybody waiting. */
const SETTLE_MS = 600;

/** Opens where today's row is in sight, and tells when the header has gone. */
export function useFirstScroll(topCover: number) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  const metrics = useRef({ viewport: 0, content: 0, panelTop: -1, row: null as null | [number, number] });
  const [isSettled, setSettled] = useState(false);
  const [isPastHeader, setPastHeader] = useState(false);

  const settle = () => {
    const { viewport, content, panelTop, row } = metrics.current;
    if (isSettled || !viewport || !content || panelTop < 0 || !row) return;
    const [top, rowHeight] = row;
    const target = todayRowScrollTarget({
      rowTop: panelTop + top,
      rowHeight,
      viewport,
      content,
      offset: 0,
      topCover,
    });
    if (target !== null) view.current?.scrollTo({ y: target, animated: false });
    setSettled(true);
  };
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLE_MS);
    return () => clearTimeout(timer);
  }, []);
  return {
    isSettled,
    isPastHeader,
    panelIsAt: (top: number) => {
      metrics.current.panelTop = top;
      settle();
    },
    todayIsAt: (top: number, height: number) => {
      metrics.current.row = [top, height];
      settle();
    },
    props: {
      ref: view,
      onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        metrics.current.viewport = layout.height;
        settle();
      },
      onContentSizeChange: (_: number, height: number) => {
        metrics.current.content = height;
        settle();
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        setPastHeader(nativeEvent.contentOffset.y > metrics.current.panelTop - topCover),
    },
  };
}
