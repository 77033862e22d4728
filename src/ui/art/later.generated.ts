// Written by `npm run art`.
import { picture } from './picture';

export const laterArt = {
  'nollo-care/play/wand': picture(44, 44, () => require('../../../assets/nollo-care/play/wand.webp')),
};
