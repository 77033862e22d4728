import type { TextLayoutEvent } from 'react-native';

/** Whether a text is shown larger, smaller or turned. Of one that grows into its place, a browser tells no letters beyond its usual size. */
export function isTransformed({ nativeEvent }: TextLayoutEvent): boolean {
  if (!('target' in nativeEvent && nativeEvent.target instanceof HTMLElement)) return false;
  const { target } = nativeEvent;
  return Math.abs(target.getBoundingClientRect().width - target.offsetWidth) > 1;
}
