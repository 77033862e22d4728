import { useContext, useSyncExternalStore } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { useInHiddenScope } from './HiddenScope';

/** Whether the user can see the screen that holds the caller. What stands outside the navigation is always visible. */
export function useScreenVisible(enabled = true): boolean {
  const focused = useFocused();
  const hidden = useInHiddenScope();
  return enabled && focused && !hidden;
}

function useFocused(): boolean {
  const navigation = useContext(NavigationContext);
  const isFocused = () => navigation?.isFocused() ?? true;
  const subscribe = (listener: () => void) => {
    const stops = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
    return () => stops.forEach((stop) => stop?.());
  };
  return useSyncExternalStore(subscribe, isFocused, isFocused);
}
