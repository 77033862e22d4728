import { Image, Pressable, StyleSheet } from 'react-native';
import { roomArt } from '@/ui/art/room.generated';
import { dimsWhilePressed } from '@/ui/buttons/dimsWhilePressed';

const ROOM_SETTINGS_SIZE = 32;
const GEAR = roomArt['room/room-settings'];

type Props = { onPress: () => void; label: string; testID?: string };

export const RoomSettingsButton = ({ label, ...press }: Props) => (
  <Pressable {...press} role="button" aria-label={label} hitSlop={6} style={dimsWhilePressed(undefined, 0.8)}>
    <Image source={GEAR.source} resizeMode="contain" style={styles.gear} aria-hidden />
  </Pressable>
);

const styles = StyleSheet.create({
  gear: { width: ROOM_SETTINGS_SIZE, height: ROOM_SETTINGS_SIZE },
});
