/** What the room's timing needs of a screen's navigation handle. */
export type ScreenNavigation = {
  isFocused?: () => boolean;
  addListener: (event: 'focus' | 'blur', listener: () => void) => () => void;
  getParent?: () => ScreenNavigation | undefined;
};

/** A handle that can't tell counts as focused. */
export const isFocused = (navigation: ScreenNavigation): boolean => navigation.isFocused?.() ?? true;

/** The navigator around the screen, or the screen itself. */
export const outerNavigation = (navigation: ScreenNavigation): ScreenNavigation =>
  navigation.getParent?.() ?? navigation;

export function watchFocus(
  navigation: ScreenNavigation,
  onFocus: () => void,
  onBlur: () => void,
): () => void {
  const stops = [navigation.addListener('focus', onFocus), navigation.addListener('blur', onBlur)];
  return () => stops.forEach((stop) => stop());
}
