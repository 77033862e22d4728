import { Image, Pressable, StyleSheet } from 'react-native';
import { roomArt } from '@/ui/art/room.generated';
import { dimsWhilePressed } from '@/ui/buttons/dimsWhilePressed';
import { SOFT_SHADOW } from '@/ui/surfaces/shadows';

const ROOM_CAMERA_SIZE = 40;
const CAMERA = roomArt['room/snapshot/camera'];

type Props = { onPress: () => void; label: string; testID?: string };

export const RoomCameraButton = ({ label, ...press }: Props) => (
  <Pressable
    {...press}
    role="button"
    aria-label={label}
    hitSlop={6}
    style={dimsWhilePressed(styles.camera, 0.8)}
  >
    <Image source={CAMERA.source} style={styles.art} aria-hidden />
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
  art: { width: 28, height: 28 },
});
