import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { Circle, Svg } from 'react-native-svg';
import type { RoomMetrics } from '@/room/model/roomDesign';
import { Glows } from './Glows';
import { roomLightSwitchRect } from './lightSwitchBoxes';

/** In the design units of the switch: on its knob, while the light is off. */
const DOT = { x: 9, y: 17, radius: 1.35, halo: 6 };
const COLOR = '#FFD36B';
const HALO = [
  { offset: 0, color: COLOR, opacity: 0.45 },
  { offset: 1, color: COLOR, opacity: 0 },
];
const MIDDLE = { x: DOT.halo, y: DOT.halo };

type Props = {
  room: Pick<RoomMetrics, 'width' | 'height' | 'scale'>;
  windowArt: { width: number };
  fade?: AnimatedStyle<ViewStyle>;
  testID?: string;
};

/** A little light that shows the way to the switch in the dark. */
export function RoomLightSwitchDot({ room, windowArt, fade, testID }: Props) {
  const { art } = roomLightSwitchRect(room, windowArt);
  const side = 2 * DOT.halo;
  const place = {
    left: art.left + (DOT.x - DOT.halo) * room.scale,
    top: art.top + (DOT.y - DOT.halo) * room.scale,
    width: side * room.scale,
    height: side * room.scale,
  };
  return (
    <Animated.View pointerEvents="none" testID={testID} style={[styles.dot, place, fade]}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${side} ${side}`}>
        <Glows at={[MIDDLE]} radius={DOT.halo} stops={HALO} />
        <Circle cx={MIDDLE.x} cy={MIDDLE.y} r={DOT.radius} fill={COLOR} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ dot: { position: 'absolute' } });
