import { createContext, type ReactNode, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from '@/app/runtime/useStore';
import { device } from '@/platform/device';
import { floatingBarReach } from './floatingBar';
import { tabBarHides, tabBarKind, tabBarVeils } from './tabBar';

const UnderTabBar = createContext(false);

/** Marks screens that the floating tab bar can cover: those of the main tabs. */
export const WithTabBarOverlay = ({ children }: { children: ReactNode }) => (
  <UnderTabBar value>{children}</UnderTabBar>
);

export const WithoutTabBarOverlay = ({ children }: { children: ReactNode }) => (
  <UnderTabBar value={false}>{children}</UnderTabBar>
);

export const useIsFloatingTabBar = () => useStore(tabBarKind) === 'floating';

/** The height that the floating bar takes; 0 while it isn't shown. */
export function useFloatingBarInset() {
  const { bottom } = useSafeAreaInsets();
  const isAway = useStore(tabBarHides) + useStore(tabBarVeils) > 0;
  return useIsFloatingTabBar() && !isAway ? floatingBarReach(bottom, device.platform) : 0;
}

/** The space that a screen's content leaves free for the floating bar. */
export function useTabBarOverlayInset() {
  const bar = useFloatingBarInset();
  return useContext(UnderTabBar) ? bar : 0;
}

/** The height of all that lies over the bottom of the calling screen. */
export const useBottomChromeInset = () => Math.max(useTabBarOverlayInset(), useSafeAreaInsets().bottom);

/** Bottom inset of footers above the floating bar. */
export const useFloatingFooterInset = () => Math.max(useFloatingBarInset(), useSafeAreaInsets().bottom);
