import { reloadAppAsync } from 'expo';
import { I18nManager } from 'react-native';
import type { LayoutDirection } from './types';

export type { LayoutDirection } from './types';

export const direction: LayoutDirection = {
  // A phone that was never told swaps left and right as well. The app isn't drawn for that: it starts anew.
  isRTL: () => I18nManager.isRTL && !I18nManager.doLeftAndRightSwapInRTL,
  force(next) {
    // Left stays left, as in browsers.
    I18nManager.swapLeftAndRightInRTL(false);
    I18nManager.allowRTL(next === 'rtl');
    I18nManager.forceRTL(next === 'rtl');
  },
  reload: () => reloadAppAsync('The layout direction changes'),
};
