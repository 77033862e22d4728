import { cssGradientPoints } from '@/aboutme/look/cssGradientPoints';

type BarSkin = {
  blurTint: string;
  wash: string;
  solid: string;
  rim: string;
  shadow: string;
  glow?: string;
};

type BarTheme = {
  tabBar: BarSkin | null;
  glass: { card: { rim: { angle: number; colors: readonly string[]; locations: readonly number[] } } };
};

const USUAL_ASPECT = 6;

/** What the floating bar wears while About Me is in front; null leaves it as it is. */
export function aboutMeBarSkin(routeName: string, theme: BarTheme | null, aspect: number) {
  if (routeName !== 'AboutMe' || !theme?.tabBar) return null;
  const { tabBar, glass } = theme;
  const { angle, colors, locations } = glass.card.rim;
  const points = cssGradientPoints(angle, aspect > 0 ? aspect : USUAL_ASPECT);
  const rim = tabBar.glow ? { colors: [tabBar.rim, tabBar.rim], locations: [0, 1] } : { colors, locations };
  return { ...tabBar, rimGradient: { ...rim, ...points } };
}
