import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackWhileInFront } from '@/app/screen/useBackWhileInFront';
import { useSettings } from '@/ui/locale/SettingsContext';
import { CheckMark } from '@/ui/marks/marks';
import { SOFT_SHADOW } from '@/ui/surfaces/shadows';
import { AppColors } from '@/ui/theme/AppColors';
import { headerTop } from './headerTop';
import { useRoomScreen } from './RoomScreenContext';

const SIZE = 40;

/** Around the room while it is decorated. TODO: storage, clothes, selling, and the other homes. */
export function EditChrome() {
  const { setMode } = useRoomScreen();
  const { t } = useSettings().i18n;
  const { top } = useSafeAreaInsets();
  const leave = () => setMode('home');
  useBackWhileInFront(leave);
  return (
    <Pressable
      role="button"
      aria-label={t('done')}
      onPress={leave}
      hitSlop={6}
      style={({ pressed }) => [styles.exit, { top: headerTop(top) }, pressed && styles.pressed]}
      testID="room-edit-exit"
    >
      <CheckMark size={20} color={AppColors.darkPurple} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  exit: {
    position: 'absolute',
    end: 24,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: SOFT_SHADOW,
  },
  pressed: { opacity: 0.8 },
});
