import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useTabBarOverlayInset } from '@/app/screen/tabBar/tabBarInsets';
import { useAboutMeTheme } from '../look/themes';
import type { Point } from './layout/boxes';
import type { CameraPlace } from './layout/cameraMoves';

const FADE = 60;
/** A star with its name. */
const STAR_HEIGHT = 30;

type Props = { height: number; positions: ReadonlyMap<string, Point>; opening: CameraPlace };

/** Where stars hang so low that bright ground lies behind them, evening falls on it: else nobody could read their names. */
export function Dusk({ height, positions, opening }: Props) {
  const { horizon, dusk } = useAboutMeTheme();
  const bar = useTabBarOverlayInset();
  if (horizon === undefined) return null;
  const lowest = Math.max(...Array.from(positions.values(), ({ y }) => opening.y + y * opening.scale));
  const reach = bar + horizon;
  if (lowest + STAR_HEIGHT < height - reach) return null;
  const whole = reach + FADE;
  return (
    <LinearGradient
      colors={dusk}
      locations={[0, (1.5 * FADE) / whole, 1]}
      style={[styles.dusk, { height: whole }]}
      testID="about-me-dusk"
    />
  );
}

const styles = StyleSheet.create({
  dusk: { position: 'absolute', bottom: 0, start: 0, end: 0, pointerEvents: 'none' },
});
