import Constants from 'expo-constants';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** What the status bar or a notch covers at the top of the window. */
export const windowTopInset = (): number =>
  initialWindowMetrics?.insets.top ?? Constants.statusBarHeight ?? 0;
