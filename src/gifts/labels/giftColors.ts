import { AppColors } from '@/ui/theme/AppColors';

/** The accents of all that tells of treasures, and its surfaces and ink by night. */
export const GIFT_COLORS = {
  violet: AppColors.accentFill.light,
  lilac: AppColors.purple,
  /** The same for words by night. */
  lilacInk: AppColors.accentText.dark,
  lavenderLine: AppColors.lavender.light,
  lavender: '#F7F3FF',
  plum: '#3B2E63',
  darkCard: '#2A2733',
  darkTile: '#2A2338',
  darkInk: '#F2F0F5',
};
