import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { to } from '@/ui/motion/steps';

const SURFACE_FADE_MS = 260;

type FadeProps<T> = {
  /** Set while its children are to go. */
  leaving: T | null;
  onDone: (leaving: T) => void;
  children: ReactNode;
};

/** Covers its parent, and fades out when it is told to leave. */
function SurfaceFade<T>({ leaving, onDone, children }: FadeProps<T>) {
  const opacity = useSharedValue(1);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const tell = useEffectEvent(onDone);
  useEffect(() => {
    if (leaving === null) {
      opacity.set(1);
      return undefined;
    }
    opacity.set(to(0, SURFACE_FADE_MS));
    const timer = setTimeout(() => tell(leaving), SURFACE_FADE_MS);
    return () => clearTimeout(timer);
  }, [leaving, opacity]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fade]} pointerEvents="none">
      {children}
    </Animated.View>
  );
}

type LayerProps = { turn: number; onDone: (turn: number) => void; children: ReactNode };

/** The old surface over the new one: it dissolves at once. */
export const LeavingLayer = ({ turn, ...fade }: LayerProps) => (
  <SurfaceFade key={turn} leaving={turn} {...fade} />
);
