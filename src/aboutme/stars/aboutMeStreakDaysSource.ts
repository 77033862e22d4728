import { listLiveAboutMeStars } from './aboutMeStarsDb';

/** The days on which stars were added, since they count toward the streak. */
export const aboutMeStreakDaysSource = {
  list: async () => [...new Set((await listLiveAboutMeStars()).map(({ day }) => day))],
};
