import { picture, type Picture } from '@/ui/art/picture';
import type { AboutMeThemeId } from '../look/themeList';

/** Captured from the app by scripts/skyCards.ts. */
export const SKY_PICTURES: Readonly<Record<AboutMeThemeId, Picture>> = {
  night: picture(402, 503, () => require('../../../assets/about-me/night.webp')),
  sea: picture(402, 503, () => require('../../../assets/about-me/sea.webp')),
  pink: picture(402, 503, () => require('../../../assets/about-me/pink.webp')),
  winter: picture(402, 503, () => require('../../../assets/about-me/winter.webp')),
};
