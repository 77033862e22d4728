import { StyleSheet, View } from 'react-native';
import { useSettings } from '@/ui/locale/SettingsContext';
import { GlassSurface, type GlassSkin } from '@/ui/surfaces/GlassSurface';
import { SOFT_SHADOW } from '@/ui/surfaces/shadows';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const DUSK_SKIN: GlassSkin = {
  blurTint: 'dark',
  wash: 'rgba(40,28,80,0.4)',
  solid: '#2C2540',
  rim: 'rgba(255,255,255,0.2)',
  shadow: '#000000',
  glow: 'rgba(191,168,245,0.5)',
  rimGradient: {
    colors: ['rgba(191,168,245,0.9)', 'rgba(255,255,255,0.1)', '#FFD36E'],
    start: { x: 0, y: 0 },
    end: { x: 1, y: 1 },
  },
};

export function Surfaces() {
  const { colorTheme } = useTheme();
  const { t } = useSettings().i18n;
  const renderText = (color: string) => (
    <CustomFontText type="label" style={{ color }}>
      {t('settingsPage.startScreenRoom')}
    </CustomFontText>
  );
  const color = AppColors.text[colorTheme];
  return (
    <View style={styles.column}>
      <GlassSurface colorTheme={colorTheme} style={styles.panel}>
        {renderText(color)}
      </GlassSurface>
      <GlassSurface colorTheme={colorTheme} opaque style={styles.panel}>
        {renderText(color)}
      </GlassSurface>
      <GlassSurface colorTheme={colorTheme} skin={DUSK_SKIN} style={styles.panel}>
        {renderText(AppColors.white)}
      </GlassSurface>
      <View style={[styles.panel, styles.soft, { backgroundColor: AppColors.card[colorTheme] }]}>
        {renderText(color)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 24, padding: 12 },
  panel: { padding: 20, borderRadius: 24, alignItems: 'center' },
  soft: { boxShadow: SOFT_SHADOW },
});
