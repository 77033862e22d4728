// Written by `npm run art`.
import { picture } from './picture';

export const clipsArt = {
  'streak-popup/hop': picture(160, 160, () => require('../../../assets/streak-popup/hop.webp')),
  'streak-popup/dance': picture(160, 160, () => require('../../../assets/streak-popup/dance.webp')),
  'streak-popup/belly-pat': picture(160, 160, () => require('../../../assets/streak-popup/belly-pat.webp')),
  'streak-popup/diary-hold': picture(160, 160, () => require('../../../assets/streak-popup/diary-hold.webp')),
  'streak-popup/hanging-cool': picture(160, 160, () => require('../../../assets/streak-popup/hanging-cool.webp')),
  'streak-popup/heart-balloon': picture(160, 160, () => require('../../../assets/streak-popup/heart-balloon.webp')),
  'streak-popup/holding-heart': picture(160, 160, () => require('../../../assets/streak-popup/holding-heart.webp')),
  'streak-popup/hug-rududi': picture(160, 160, () => require('../../../assets/streak-popup/hug-rududi.webp')),
  'streak-popup/lying-writing': picture(160, 160, () => require('../../../assets/streak-popup/lying-writing.webp')),
  'streak-popup/waving-together': picture(160, 160, () => require('../../../assets/streak-popup/waving-together.webp')),
  'streak-popup/welcome-back-angel': picture(160, 160, () => require('../../../assets/streak-popup/welcome-back-angel.webp')),
  'streak-popup/writing-diary': picture(160, 160, () => require('../../../assets/streak-popup/writing-diary.webp')),
  'streak/streak-save-hello-wave': picture(160, 160, () => require('../../../assets/streak/streak-save-hello-wave.webp')),
  'nollo-magician': picture(156, 156, () => require('../../../assets/nollo-magician.gif')),
};
