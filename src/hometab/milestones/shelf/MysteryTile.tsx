import { StyleSheet, View } from 'react-native';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { useTheme } from '@/ui/theme/ThemeContext';

const LOOKS = {
  light: { backgroundColor: '#FFF1F6', borderColor: '#FFC4D8', color: '#D65C88' },
  dark: { backgroundColor: '#43304F', borderColor: '#8A5876', color: '#FFB4CF' },
};

/** Shown instead of the stamp of a hidden milestone. */
export function MysteryTile({ size }: { size: number }) {
  const { color, ...tile } = LOOKS[useTheme().colorTheme];
  return (
    <View style={[styles.tile, tile, { width: size, height: size, borderRadius: size * 0.28 }]} aria-hidden>
      <CustomFontText fontFam="bold" maxFontSizeMultiplier={1} style={{ fontSize: size * 0.42, color }}>
        ?
      </CustomFontText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
});
