import { Pressable, StyleSheet, View } from 'react-native';
import { keepFieldFocus } from '@/ui/keyboard/keepFieldFocus';
import { useSettings } from '@/ui/locale/SettingsContext';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';
import { POLAROID_DESIGN_WIDTH } from './designWidth';
import { resolveSnapshotFrame, SNAPSHOT_FRAMES } from './frames';

const BACKGROUND = { light: '#F2EDFF', dark: AppColors.settingsCardLavender.dark };
const SELECTED_BORDER = { light: '#651DFF', dark: AppColors.settingsLinkText.dark };
const UNSELECTED_BORDER = { light: '#FFFFFF', dark: BACKGROUND.dark };
const CAPTION_COLOR = { light: '#403663', dark: AppColors.text.dark };

type Props = { width: number; selected: string | null; onSelect: (key: string) => void };

export function SnapshotFramePicker({ width, selected, onSelect }: Props) {
  const { t } = useSettings().i18n;
  const scale = width / POLAROID_DESIGN_WIDTH;
  const selectedFrame = resolveSnapshotFrame(selected);
  const { colorTheme } = useTheme();
  return (
    <View
      style={[
        styles.row,
        {
          backgroundColor: BACKGROUND[colorTheme],
          width,
          minHeight: 45.457 * scale,
          borderRadius: 18.94 * scale,
          paddingStart: 15.152 * scale,
          paddingEnd: 9.47 * scale,
        },
      ]}
    >
      <CustomFontText
        fontFam="bold"
        numberOfLines={1}
        style={[styles.caption, { fontSize: 10.417 * scale, color: CAPTION_COLOR[colorTheme] }]}
      >
        {t('room.snapshot.frame')}
      </CustomFontText>
      <View
        // Otherwise, the title's field would close first, and the frames would move away from under the mouse.
        {...keepFieldFocus}
        role="radiogroup"
        aria-label={t('room.snapshot.frame')}
        style={[styles.frames, { gap: 4.498 * scale }]}
      >
        {SNAPSHOT_FRAMES.map((frame) => (
          <Pressable
            key={frame.key}
            role="radio"
            aria-checked={frame === selectedFrame}
            aria-label={t(frame.labelKey)}
            onPress={() => onSelect(frame.key)}
            hitSlop={4}
            style={{
              width: 28.411 * scale,
              height: 28.411 * scale,
              borderRadius: 8.523 * scale,
              borderWidth: 1.894 * scale,
              borderColor: (frame === selectedFrame ? SELECTED_BORDER : UNSELECTED_BORDER)[colorTheme],
              backgroundColor: frame.paper,
            }}
            testID={`snapshot-frame-${frame.key}`}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  caption: { flexShrink: 1 },
  frames: { flexDirection: 'row' },
});
