import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Keeps its content inside the safe area at the left and right. Used on top of pictures that fill the whole width of
 * the window.
 */
export function SafeSides({ children }: { children: ReactNode }) {
  const { left, right } = useSafeAreaInsets();
  return <View style={[styles.whole, { left, right }]}>{children}</View>;
}

const styles = StyleSheet.create({
  whole: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'box-none' },
});
