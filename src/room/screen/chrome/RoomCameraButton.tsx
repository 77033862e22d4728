import { Image, Pressable, StyleSheet, View } from 'react-native';
import { roomArt } from '@/ui/art/room.generated';
import { SOFT_SHADOW } from '@/ui/surfaces/shadows';

const ROOM_CAMERA_SIZE = 40;
const CAMERA = roomArt['room/snapshot/camera'];
const LENS = 28;

type Props = { onPress: () => void; label: string; testID?: string };

export const RoomCameraButton = ({ label, ...press }: Props) => (
  <Pressable
    {...press}
    role="button"
    aria-label={label}
    hitSlop={6}
    style={({ pressed }) => [styles.camera, pressed && styles.pressed]}
  >
    <View style={styles.lens}>
      <Image source={CAMERA.source} style={{ width: CAMERA.width, height: CAMERA.height }} aria-hidden />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  camera: {
    width: ROOM_CAMERA_SIZE,
    height: ROOM_CAMERA_SIZE,
    borderRadius: ROOM_CAMERA_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: SOFT_SHADOW,
  },
  lens: { width: LENS, height: LENS, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.8 },
});
