import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLandscapeLayout } from '@/ui/layout/useLandscapeLayout';

/**
 * A prominent "yes" button with a less prominent "no" below it. In landscape they are side by side, to leave room
 * for the content.
 */
export function YesNoButtons({ yes, no }: { yes: ReactNode; no: ReactNode }) {
  const isLandscape = useLandscapeLayout();
  return (
    <View style={isLandscape ? styles.beside : styles.below}>
      <View style={isLandscape && styles.wide}>{yes}</View>
      {no}
    </View>
  );
}

const styles = StyleSheet.create({
  below: { gap: 4 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  wide: { flex: 1 },
});
