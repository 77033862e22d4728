import { StatusBar, type StatusBarStyle } from 'expo-status-bar';
import { useScreenFocused } from '@/ui/motion/visible/useScreenFocused';

/** The screen in front decides how the status bar looks. */
export function FocusedStatusBar({ style }: { style: StatusBarStyle }) {
  return useScreenFocused() ? <StatusBar style={style} /> : null;
}
