import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import type { Picture } from '@/ui/art/picture';
import { sampleTrack } from '@/ui/motion/keyframes/keyframes';
import type { LayerMotion } from './giftMotion';

export type LayerBox = { x: number; y: number; w: number; h: number };

function useLayerStyle(clock: SharedValue<number>, motion: LayerMotion) {
  return useAnimatedStyle(() => {
    const ms = clock.get();
    const scale = motion.scale ? sampleTrack(motion.scale, ms) : 1;
    return {
      opacity: motion.opacity ? sampleTrack(motion.opacity, ms) : 1,
      transform: [
        { translateX: motion.translateX ? sampleTrack(motion.translateX, ms) : 0 },
        { translateY: motion.translateY ? sampleTrack(motion.translateY, ms) : 0 },
        { rotate: `${motion.rotate ? sampleTrack(motion.rotate, ms) : 0}rad` },
        { scaleX: motion.scaleX ? sampleTrack(motion.scaleX, ms) : scale },
        { scaleY: motion.scaleY ? sampleTrack(motion.scaleY, ms) : scale },
      ],
    };
  });
}

/** A picture in a scene, which moves according to the scene's clock. */
export function Layer(props: {
  clock: SharedValue<number>;
  motion: LayerMotion;
  rect: LayerBox;
  source?: Picture;
  children?: ReactNode;
}) {
  const { clock, motion, rect, source, children } = props;
  const moving = useLayerStyle(clock, motion);
  const place = { start: rect.x, top: rect.y, width: rect.w, height: rect.h };
  return (
    <Animated.View style={[styles.layer, place, moving]}>
      {source && (
        <Image source={source.source} resizeMode="contain" fadeDuration={0} style={styles.picture} />
      )}
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', pointerEvents: 'none' },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
