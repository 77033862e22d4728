import type { Navigation } from '@/app/navigation/routes';
import { StreakIntroSheet } from '@/streaks/firewood/StreakIntroSheet';
import { useStreakIntro } from '@/streaks/firewood/useStreakIntro';
import { StreakSaveSheet } from '@/streaks/save/StreakSaveSheet';
import { useStreakSaveFlow } from '@/streaks/save/useStreakSaveFlow';

/** What comes up in the room for the streak: how the fire works, and a day that can be saved. */
export function useStreakPopUps(navigation: Navigation) {
  const intro = useStreakIntro();
  const save = useStreakSaveFlow(navigation);
  return {
    popUps: { streakIntro: intro.popUp, streakSave: save.popUp },
    sheets: (
      <>
        {intro.sheet && <StreakIntroSheet {...intro.sheet} />}
        {save.sheet && <StreakSaveSheet {...save.sheet} />}
      </>
    ),
  };
}
