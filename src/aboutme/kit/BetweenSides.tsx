import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSidePadding } from '@/app/screen/useSidePadding';

/** Keeps what lies over a sky clear of the phone's camera; the sky itself reaches the window's sides. */
export function BetweenSides({ children }: { children: ReactNode }) {
  const { paddingStart: start, paddingEnd: end } = useSidePadding();
  return <View style={[styles.whole, { start, end }]}>{children}</View>;
}

const styles = StyleSheet.create({
  whole: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'box-none' },
});
