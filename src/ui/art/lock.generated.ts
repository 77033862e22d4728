// Written by `npm run art`.
import { picture } from './picture';

export const lockArt = {
  'nollo/nollo-pin-key': picture(100, 95.4, () => require('../../../assets/nollo/nollo-pin-key.webp')),
  'nollo/nollo-pin-cheer': picture(100, 95.4, () => require('../../../assets/nollo/nollo-pin-cheer.webp')),
  'nollo/nollo-pin-masked': picture(100, 95.4, () => require('../../../assets/nollo/nollo-pin-masked.webp')),
  'nollo/nollo-pin-winter-key': picture(120, 95.4, () => require('../../../assets/nollo/nollo-pin-winter-key.webp')),
  'nollo/nollo-pin-winter-cheer': picture(120, 95.4, () => require('../../../assets/nollo/nollo-pin-winter-cheer.webp')),
  'nollo/nollo-pin-winter-masked': picture(120, 95.4, () => require('../../../assets/nollo/nollo-pin-winter-masked.webp')),
  'nollo/nollo-security-key': picture(120, 110, () => require('../../../assets/nollo/nollo-security-key.webp')),
  'nollo/nollo-security-thinking': picture(120, 110, () => require('../../../assets/nollo/nollo-security-thinking.webp')),
  'nollo/nollo-security-error': picture(120, 110, () => require('../../../assets/nollo/nollo-security-error.webp')),
};
