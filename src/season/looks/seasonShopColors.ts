import { AppColors } from '@/ui/theme/AppColors';
import { useTheme, type ColorTheme } from '@/ui/theme/ThemeContext';
import type { PassSeason } from '../calendar/seasons';
import { NOVEMBER_THEME, seasonLookOf, type SeasonLook, type SeasonShopPalette } from './seasonLooks';

export const SKY_LIGHT_STOPS = [0, 0.55, 1] as const;
export const SHOWCASE_WASH_STOPS = [0, 0.55, 1] as const;

/** By night all seasons share one. */
const DARK: SeasonShopPalette = {
  sky: [AppColors.settingsCardLavender.dark, AppColors.calendarLavender.dark],
  sheet: AppColors.background.dark,
  ink: AppColors.calendarTitle.dark,
  muted: AppColors.calendarWeekday.dark,
  eyebrow: AppColors.streakAccent.dark,
  link: AppColors.streakAccent.dark,
  coinInk: AppColors.backupStatusReady.dark,
  showcaseWash: null,
  showcaseBorder: AppColors.streakInfoRim.dark,
  cardStroke: AppColors.streakInfoRim.dark,
  listStroke: AppColors.streakInfoRim.dark,
  wellCoins: AppColors.streakSheetGrabber.dark,
  wellCoinsList: AppColors.streakSheetGrabber.dark,
  wellGift: AppColors.streakInfoRim.dark,
  panel: AppColors.calendarLavender.dark,
  card: AppColors.settingsCardLavender.dark,
  groundCard: AppColors.settingsCard.dark,
  groundEdge: AppColors.calendarHairline.dark,
};

export const seasonShopColors = (
  colorTheme: ColorTheme,
  look: SeasonLook = seasonLookOf(NOVEMBER_THEME),
): SeasonShopPalette => (colorTheme === 'dark' ? DARK : look.palette);

export const useSeasonShopColors = (season: PassSeason): SeasonShopPalette =>
  seasonShopColors(useTheme().colorTheme, seasonLookOf(season));
