import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { CareMode } from '@/care/mode/useCareMode';

/** It is gone within the first part of the way to the cat. */
const QUICKLY = 4;

/** What makes way while the user is close to the cat. It stays as it is, and comes back with the room. */
export function AsideForCare({ care, children }: { care: CareMode; children: ReactNode }) {
  const { progress, shown } = care;
  const aside = useAnimatedStyle(() => ({
    opacity: Math.max(0, 1 - QUICKLY * progress.get()),
    display: progress.get() < 1 ? 'flex' : 'none',
  }));
  return (
    <Animated.View style={[styles.layer, aside]} pointerEvents={shown ? 'none' : 'box-none'}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', inset: 0 } });
