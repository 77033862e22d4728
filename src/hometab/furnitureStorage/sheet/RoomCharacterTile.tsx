import { memo } from 'react';
import { Image, Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { chosenButton } from '@/platform/accessibility';
import { characterThumbnail } from '@/room/cat/characterArt';
import type { RoomCharacterId } from '@/room/catalogue/characters';
import { InUseCheck } from '@/room/tiles/marks';
import { useTileColors } from '@/room/tiles/tileColors';
import { dimsWhilePressed } from '@/ui/buttons/dimsWhilePressed';
import { rtlLineHeight } from '@/ui/locale/direction';
import type { I18n } from '@/ui/locale/i18n';
import { usePressDip } from '@/ui/motion/usePressDip';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const CHARACTER_TILE_HEIGHT = 132;
/** The color of names and headings in the list of skins, in the light theme. */
export const SKIN_TAB_INK = '#211C33';

type Props = {
  character: RoomCharacterId;
  name: string;
  caption?: string;
  width: number;
  inUse: boolean;
  onPress: (character: RoomCharacterId) => void;
  i18n: I18n;
};

/** A card with one skin of the cat, or one of its friends. */
export const RoomCharacterTile = memo(function RoomCharacterTile(props: Props) {
  const { character, name, caption, width, inUse, onPress, i18n } = props;
  const { colorTheme } = useTheme();
  const colors = useTileColors();
  const dip = usePressDip(0.03);
  const isDark = colorTheme === 'dark';
  const line = { numberOfLines: 1, adjustsFontSizeToFit: true, fitOnWeb: true, minimumFontScale: 0.7 };
  return (
    <Pressable
      role="button"
      aria-label={[name, caption, inUse && i18n.t('room.inUse')].filter(Boolean).join(', ')}
      {...chosenButton(inUse)}
      onPress={() => onPress(character)}
      onPressIn={dip.onPressIn}
      onPressOut={dip.onPressOut}
      style={dimsWhilePressed(undefined, 0.85)}
      testID={`character-${character}`}
    >
      <Animated.View
        style={[
          styles.tile,
          caption ? styles.withCaption : styles.plain,
          { width },
          isDark && { backgroundColor: colors.card, borderColor: colors.cardEdge },
          inUse && { borderColor: colors.ring },
          dip.style,
        ]}
      >
        <Image
          source={characterThumbnail(character).source}
          resizeMode="contain"
          style={styles.art}
          aria-hidden
        />
        <CustomFontText
          {...line}
          fontFam="bold"
          maxFontSizeMultiplier={1.3}
          style={[
            styles.name,
            { marginTop: caption ? 6 : 9, lineHeight: rtlLineHeight(11, 13) },
            isDark && { color: AppColors.text.dark },
          ]}
        >
          {name}
        </CustomFontText>
        {caption && (
          <CustomFontText
            {...line}
            fontFam="medium"
            maxFontSizeMultiplier={1.3}
            style={[
              styles.caption,
              { lineHeight: rtlLineHeight(8.5, 10) },
              isDark && { color: colors.accent },
            ]}
          >
            {caption}
          </CustomFontText>
        )}
        {inUse && <InUseCheck style={styles.check} />}
      </Animated.View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tile: {
    minHeight: CHARACTER_TILE_HEIGHT,
    borderRadius: 18,
    borderWidth: 1.5,
    borderColor: '#ECE8F6',
    backgroundColor: '#F7F6FC',
    alignItems: 'center',
    overflow: 'hidden',
    paddingHorizontal: 4,
  },
  plain: { paddingTop: 28.5, paddingBottom: 10.5 },
  withCaption: { paddingTop: 25.5, paddingBottom: 4.5 },
  art: { width: 70, height: 68 },
  name: { fontSize: 11, color: SKIN_TAB_INK, textAlign: 'center', maxWidth: '100%' },
  caption: { marginTop: 2, fontSize: 8.5, color: '#6B1FFF', textAlign: 'center', maxWidth: '100%' },
  check: { top: 8.5, end: 7.5 },
});
