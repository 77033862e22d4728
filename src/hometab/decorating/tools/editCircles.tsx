import type { I18n } from '@/ui/locale/i18n';
import { RefreshMark } from '@/ui/marks/marks';
import { FlipMark, UndressAllMark } from './marks';
import type { RoomEditItem } from './RoomEditCircle';

const EDIT_REVERT_PURPLE = '#A78BFA';
const EDIT_UNDRESS_RED = '#FF9494';
const EDIT_FLIP_CORAL = '#FAA38B';

/** The button that undoes all changes since editing began. */
export const restoreCircle = ({ t }: I18n, onPress: () => void, testID?: string): RoomEditItem => ({
  id: 'revert',
  tint: EDIT_REVERT_PURPLE,
  icon: <RefreshMark size={26} color="#FFFFFF" />,
  accessibilityLabel: t('room.edit.revert'),
  accessibilityHint: t('room.edit.revertHint'),
  onPress,
  testID,
});

/** The button that takes all clothes off the cat. */
export const undressAllCircle = ({ t }: I18n, onPress: () => void, testID?: string): RoomEditItem => ({
  id: 'undress',
  tint: EDIT_UNDRESS_RED,
  icon: <UndressAllMark />,
  accessibilityLabel: t('room.edit.undressAll'),
  accessibilityHint: t('room.edit.undressAllHint'),
  onPress,
  testID,
});

/** The button that mirrors the selected piece. */
export const flipCircle = ({ t }: I18n, onPress: () => void, testID?: string): RoomEditItem => ({
  id: 'flip',
  tint: EDIT_FLIP_CORAL,
  icon: <FlipMark />,
  accessibilityLabel: t('room.edit.flip'),
  onPress,
  testID,
});
