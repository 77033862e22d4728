import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isRTL } from '@/ui/locale/direction';

/** Keeps what lies between the window's sides clear of the camera of a phone that lies on its side. */
export function useSidePadding(more = 0) {
  const { left, right } = useSafeAreaInsets();
  const [start, end] = isRTL() ? [right, left] : [left, right];
  return { paddingStart: start + more, paddingEnd: end + more };
}
