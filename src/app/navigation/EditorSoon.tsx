import { useNavigation } from '@react-navigation/native';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { scenesArt } from '@/ui/art/scenes.generated';
import { useSettings } from '@/ui/locale/SettingsContext';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

// TODO: the editor takes this screen's place.
export function EditorSoon() {
  const { colorTheme } = useTheme();
  const { t } = useSettings().i18n;
  const navigation = useNavigation();
  const { source, width, height } = scenesArt['nollo/nollo-full-body'];
  return (
    <View style={[styles.page, { backgroundColor: AppColors.background[colorTheme] }]}>
      <Image source={source} style={{ width, height }} />
      <Pressable role="button" onPress={navigation.goBack}>
        <CustomFontText type="label" style={{ color: AppColors.settingsLinkText[colorTheme] }}>
          {t('settingsPage.back')}
        </CustomFontText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
});
