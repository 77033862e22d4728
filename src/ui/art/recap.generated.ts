// Written by `npm run art`.
import { picture } from './picture';

export const recapArt = {
  'recap/tile-words': picture(80, 80, () => require('../../../assets/recap/tile-words.webp')),
  'recap/tile-stickers': picture(80, 80, () => require('../../../assets/recap/tile-stickers.webp')),
  'recap/tile-photos': picture(80, 80, () => require('../../../assets/recap/tile-photos.webp')),
  'recap/tile-longest': picture(80, 80, () => require('../../../assets/recap/tile-longest.webp')),
  'recap/night-owl': picture(64, 64, () => require('../../../assets/recap/night-owl.webp')),
  'recap/day': picture(32, 34, () => require('../../../assets/recap/day.webp')),
  'recap/diary-page': picture(25, 27, () => require('../../../assets/recap/diary-page.webp')),
  'recap/share-coffee': picture(80, 80, () => require('../../../assets/recap/share-coffee.webp')),
};
