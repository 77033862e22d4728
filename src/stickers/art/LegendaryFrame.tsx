import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LEGENDARY_SHIMMER } from './foil';
import { LEGENDARY_RAINBOW } from './tierStyles';

/** A white tile with a rainbow rim and two sparkles, for a legendary sticker. */
export const LegendaryFrame = ({ size, children }: { size: number; children: ReactNode }) => (
  <View style={[styles.box, { width: size, height: size }]}>
    <LinearGradient
      colors={LEGENDARY_RAINBOW}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[StyleSheet.absoluteFill, styles.rim]}
    />
    <View style={styles.tile}>{children}</View>
    <Sparkle place={{ top: size * 0.14, left: -18 }} />
    <Sparkle place={{ top: size * 0.24, right: -18 }} />
  </View>
);

const Sparkle = ({ place }: { place: { top: number; left?: number; right?: number } }) => (
  <View aria-hidden style={[styles.sparkle, place]}>
    <View style={[styles.bar, { top: 5.75, width: 14, height: 2.5 }]} />
    <View style={[styles.bar, { left: 5.75, width: 2.5, height: 14 }]} />
  </View>
);

const styles = StyleSheet.create({
  box: { direction: 'ltr' },
  rim: { borderRadius: 28 },
  tile: {
    position: 'absolute',
    inset: 4,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 24,
    backgroundColor: 'white',
  },
  sparkle: { position: 'absolute', width: 14, height: 14, pointerEvents: 'none' },
  bar: { position: 'absolute', borderRadius: 2.5, backgroundColor: LEGENDARY_SHIMMER.twinkleColor },
});
