import { Image, StyleSheet, View } from 'react-native';
import { scenesArt } from '@/ui/art/scenes.generated';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

// TODO: the journals take this screen's place.
export function JournalsSoon() {
  const { colorTheme } = useTheme();
  const { source, width, height } = scenesArt['nollo/empty-journals'];
  return (
    <View style={[styles.page, { backgroundColor: AppColors.background[colorTheme] }]}>
      <Image source={source} style={{ width, height }} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
