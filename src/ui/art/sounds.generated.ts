// Written by `npm run art`.
import { picture } from './picture';

export const soundsArt = {
  'sounds/icons/rain': picture(46, 46, () => require('../../../assets/sounds/icons/rain.webp')),
  'sounds/icons/fireplace': picture(46, 46, () => require('../../../assets/sounds/icons/fireplace.webp')),
  'sounds/icons/nightCrickets': picture(46, 46, () => require('../../../assets/sounds/icons/nightCrickets.webp')),
  'sounds/icons/grassland': picture(46, 46, () => require('../../../assets/sounds/icons/grassland.webp')),
  'sounds/icons/pageFlip': picture(46, 46, () => require('../../../assets/sounds/icons/pageFlip.webp')),
  'sounds/icons/oceanWaves': picture(46, 46, () => require('../../../assets/sounds/icons/oceanWaves.webp')),
  'sounds/icons/coffeeShop': picture(46, 46, () => require('../../../assets/sounds/icons/coffeeShop.webp')),
  'sounds/icons/wind': picture(46, 46, () => require('../../../assets/sounds/icons/wind.webp')),
  'sounds/icons/keyboard': picture(46, 46, () => require('../../../assets/sounds/icons/keyboard.webp')),
  'sounds/art-nollo-record': picture(71, 71, () => require('../../../assets/sounds/art-nollo-record.webp')),
};
