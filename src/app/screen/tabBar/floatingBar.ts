export const FLOATING_BAR_SIZE = { height: 58, sideGap: 18.5, maxWidth: 440 };

/** How far the bar floats above the screen's bottom edge. */
export const floatingBarBottom = (safeArea: number, platform = 'android') =>
  Math.max(platform === 'android' ? safeArea + 8 : safeArea - 11, 12);

/** The height from the screen's bottom edge that the bar covers. */
export const floatingBarReach = (safeArea: number, platform = 'android') =>
  FLOATING_BAR_SIZE.height + floatingBarBottom(safeArea, platform);
