import { NavigationContainer } from '@react-navigation/native';
import { ScrollView, StyleSheet, useColorScheme, View } from 'react-native';
import { drawMoodWidget } from '@/notify/widget/layout/drawMoodWidget';
import { WidgetView } from '@/notify/widget/layout/WidgetView';
import { WidgetHowToScreen } from '@/notify/widget/howto/WidgetHowToScreen';
import { goodWeek, GOOD_WEEK_ENDS } from '@/notify/widget/howto/goodWeek';
import { useFonts } from '@/platform/fonts';
import { UI_FONTS } from '@/ui/text/fonts/uiFonts';
import { UiProviders } from '@/ui/UiProviders';

const SIZES = [
  { width: 338, height: 158 },
  { width: 158, height: 158 },
  { width: 110, height: 110 },
  { width: 400, height: 200 },
];

/** The widget in the sizes that home screens give it, by day and by night, and before the first entry. */
export default function Widgets() {
  const colorTheme = useColorScheme() === 'dark' ? 'dark' : 'light';
  const { isLoaded } = useFonts(UI_FONTS);
  const paused = { ...goodWeek('en'), streakPaused: true };
  if (!isLoaded) return null;
  return (
    <ScrollView testID="widgets" contentContainerStyle={styles.page}>
      {[goodWeek('en'), paused, null].map((data, at) =>
        SIZES.map((size) => {
          const { light, dark } = drawMoodWidget(data, size, GOOD_WEEK_ENDS);
          return [light, dark].map((drawing, theme) => (
            <View key={`${at} ${size.width} ${theme}`} style={size}>
              <WidgetView drawing={drawing} />
            </View>
          ));
        }),
      )}
      <View style={styles.phone}>
        <UiProviders colorTheme={colorTheme}>
          <NavigationContainer>
            <WidgetHowToScreen />
          </NavigationContainer>
        </UiProviders>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  phone: { width: 390, height: 844 },
  page: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16, backgroundColor: '#9fb4c8' },
});
