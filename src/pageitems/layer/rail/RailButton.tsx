import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSettings } from '@/ui/locale/SettingsContext';
import { StrokeIcon } from '@/ui/marks/StrokeIcon';
import { usePressDip } from '@/ui/motion/usePressDip';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';
import { LAYER_MOVE_LABEL_KEYS } from '../layerMoveLabels';
import { RAIL_BUTTON_SIZE } from './railGeometry';

const ICONS = {
  toFront: 'M4 4H16M10 16.5V8M6.5 11.2L10 7.7L13.5 11.2',
  toBack: 'M4 16H16M10 3.5V12M6.5 8.8L10 12.3L13.5 8.8',
};

type Props = { move: keyof typeof ICONS; isDisabled: boolean; onPress: () => void };

/** A button at an end of the rail, which moves the selected item all the way to the front or to the back. */
export function RailButton({ move, isDisabled, onPress }: Props) {
  const { t } = useSettings().i18n;
  const { colorTheme } = useTheme();
  const { style, onPressIn, onPressOut } = usePressDip(0.1, { spring: true });
  return (
    <Pressable
      role="button"
      aria-label={t(LAYER_MOVE_LABEL_KEYS[move])}
      aria-disabled={isDisabled}
      hitSlop={(44 - RAIL_BUTTON_SIZE) / 2}
      onPress={onPress}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View
        style={[
          {
            width: RAIL_BUTTON_SIZE,
            height: RAIL_BUTTON_SIZE,
            alignItems: 'center',
            justifyContent: 'center',
            opacity: isDisabled ? 0.4 : 1,
          },
          style,
        ]}
      >
        <StrokeIcon
          d={ICONS[move]}
          color={AppColors.settingsLinkText[colorTheme]}
          size={20}
          grid={20}
          strokeWidth={1.8}
        />
      </Animated.View>
    </Pressable>
  );
}
