import type { ScreenProps } from '@/app/navigation/routes';
import { useStreakPageEnabled } from '@/streaks/state/useStreakInputs';
import { StreakScreen } from './StreakScreen';

/** The streak's page. */
export function DashboardRoute(props: ScreenProps<'Dashboard'>) {
  // TODO: the older page of statistics, for as long as the streak's page is switched off.
  return useStreakPageEnabled() ? <StreakScreen {...props} /> : null;
}
