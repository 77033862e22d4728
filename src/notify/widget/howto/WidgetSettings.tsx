import { useNavigation } from '@react-navigation/native';
import { widgets } from '@/platform/widgets';
import { WidgetCard } from './WidgetCard';

/** Shown where home screens take widgets of the app. */
export function WidgetSettings() {
  const navigation = useNavigation();
  return widgets.isAvailable && <WidgetCard onPressHowTo={() => navigation.navigate('WidgetHowTo')} />;
}
