// Written by `npm run art`.
import { picture } from './picture';

export const appIconsArt = {
  'app-icons/tilt-default': picture(1024, 1024, () => require('../../../assets/app-icons/tilt-default.png')),
  'app-icons/thumbs/tilt-default': picture(80, 80, () => require('../../../assets/app-icons/thumbs/tilt-default.webp')),
  'app-icons/straight-default': picture(1024, 1024, () => require('../../../assets/app-icons/straight-default.png')),
  'app-icons/thumbs/straight-default': picture(80, 80, () => require('../../../assets/app-icons/thumbs/straight-default.webp')),
  'app-icons/tilt-pink': picture(1024, 1024, () => require('../../../assets/app-icons/tilt-pink.png')),
  'app-icons/thumbs/tilt-pink': picture(80, 80, () => require('../../../assets/app-icons/thumbs/tilt-pink.webp')),
  'app-icons/straight-pink': picture(1024, 1024, () => require('../../../assets/app-icons/straight-pink.png')),
  'app-icons/thumbs/straight-pink': picture(80, 80, () => require('../../../assets/app-icons/thumbs/straight-pink.webp')),
  'app-icons/tilt-blue': picture(1024, 1024, () => require('../../../assets/app-icons/tilt-blue.png')),
  'app-icons/thumbs/tilt-blue': picture(80, 80, () => require('../../../assets/app-icons/thumbs/tilt-blue.webp')),
  'app-icons/straight-blue': picture(1024, 1024, () => require('../../../assets/app-icons/straight-blue.png')),
  'app-icons/thumbs/straight-blue': picture(80, 80, () => require('../../../assets/app-icons/thumbs/straight-blue.webp')),
  'app-icons/tilt-night': picture(1024, 1024, () => require('../../../assets/app-icons/tilt-night.png')),
  'app-icons/thumbs/tilt-night': picture(80, 80, () => require('../../../assets/app-icons/thumbs/tilt-night.webp')),
  'app-icons/straight-night': picture(1024, 1024, () => require('../../../assets/app-icons/straight-night.png')),
  'app-icons/thumbs/straight-night': picture(80, 80, () => require('../../../assets/app-icons/thumbs/straight-night.webp')),
  'app-icons/classic': picture(1024, 1024, () => require('../../../assets/app-icons/classic.png')),
  'app-icons/thumbs/classic': picture(80, 80, () => require('../../../assets/app-icons/thumbs/classic.webp')),
};
