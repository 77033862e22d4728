import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { WALL_COLOR, WALL_STRIPE, wallStripes } from './shopScene';

/** The wall behind the stage. */
export function ShopWall(props: {
  width: number;
  height: number;
  scale: number;
  translateY: SharedValue<number>;
}) {
  const { width, height, scale, translateY } = props;
  const wallStyle = useAnimatedStyle(() => ({ transform: [{ translateY: translateY.get() }] }));
  return (
    <Animated.View aria-hidden style={[styles.wall, { width, height }, wallStyle]}>
      {wallStripes(width, scale).map((stripe) => (
        <View key={stripe.left} style={[styles.stripe, stripe]} />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  wall: {
    position: 'absolute',
    top: 0,
    left: 0,
    overflow: 'hidden',
    direction: 'ltr',
    pointerEvents: 'none',
    backgroundColor: WALL_COLOR,
  },
  stripe: { position: 'absolute', top: 0, bottom: 0, backgroundColor: WALL_STRIPE.color },
});
