// Written by `npm run art`.
import { picture } from './picture';

export const moodsArt = {
  'mood/cat-soso': picture(120, 120, () => require('../../../assets/mood/cat-soso.webp')),
  'mood/cat-happy': picture(120, 120, () => require('../../../assets/mood/cat-happy.webp')),
  'mood/cat-rage': picture(120, 120, () => require('../../../assets/mood/cat-rage.webp')),
  'mood/cat-sad': picture(120, 120, () => require('../../../assets/mood/cat-sad.webp')),
  'mood/cat-stupid': picture(120, 120, () => require('../../../assets/mood/cat-stupid.png')),
  'mood/cat-fever': picture(120, 120, () => require('../../../assets/mood/cat-fever.webp')),
  'mood/cat-cheerup': picture(120, 120, () => require('../../../assets/mood/cat-cheerup.webp')),
  'mood/cat-proud': picture(120, 120, () => require('../../../assets/mood/cat-proud.webp')),
  'mood/cat-eating': picture(120, 120, () => require('../../../assets/mood/cat-eating.webp')),
  'mood/cat-worry': picture(120, 120, () => require('../../../assets/mood/cat-worry.webp')),
  'mood/cat-inlove': picture(120, 120, () => require('../../../assets/mood/cat-inlove.webp')),
  'mood/cat-tired': picture(120, 120, () => require('../../../assets/mood/cat-tired.png')),
  'mood/cat-melji': picture(120, 120, () => require('../../../assets/mood/cat-melji.webp')),
};
