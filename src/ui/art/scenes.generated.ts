// Written by `npm run art`.
import { picture } from './picture';

export const scenesArt = {
  'loading': picture(228, 184, () => require('../../../assets/loading.webp')),
  'joyful-nollo': picture(96, 96, () => require('../../../assets/joyful-nollo.png')),
  'nollo/nollo-full-body': picture(84, 80, () => require('../../../assets/nollo/nollo-full-body.png')),
  'nollo/cat-face': picture(84, 60, () => require('../../../assets/nollo/cat-face.webp')),
  'nollo/empty-journals': picture(63, 63, () => require('../../../assets/nollo/empty-journals.webp')),
  'nollo/empty-journals-dark': picture(63, 63, () => require('../../../assets/nollo/empty-journals-dark.webp')),
  'nollo/search': picture(120, 100, () => require('../../../assets/nollo/search.webp')),
  'library/library-empty-nollo-head': picture(96, 84, () => require('../../../assets/library/library-empty-nollo-head.webp')),
  'share/image-export-mark-nollo': picture(48, 48, () => require('../../../assets/share/image-export-mark-nollo.png')),
  'widget/nollo-default': picture(160, 160, () => require('../../../assets/widget/nollo-default.png')),
  'password-reset-fairy-cat': picture(120, 110, () => require('../../../assets/password-reset-fairy-cat.png')),
};
