// Written by `npm run art`.
import { picture } from './picture';

export const careArt = {
  'nollo-care/ic-feed-donut': picture(40, 40, () => require('../../../assets/nollo-care/ic-feed-donut.webp')),
  'nollo-care/ic-pet': picture(40, 40, () => require('../../../assets/nollo-care/ic-pet.webp')),
  'nollo-care/ic-play': picture(40, 40, () => require('../../../assets/nollo-care/ic-play.webp')),
  'nollo-care/ic-gift': picture(40, 40, () => require('../../../assets/nollo-care/ic-gift.webp')),
  'nollo-care/ic-home': picture(40, 40, () => require('../../../assets/nollo-care/ic-home.webp')),
  'nollo-care/play/pom': picture(44, 44, () => require('../../../assets/nollo-care/play/pom.webp')),
  'nollo-care/play/ball': picture(44, 44, () => require('../../../assets/nollo-care/play/ball.webp')),
  'nollo-care/play/bubble': picture(44, 44, () => require('../../../assets/nollo-care/play/bubble.webp')),
  'nollo-care/play/laser': picture(256, 136, () => require('../../../assets/nollo-care/play/laser.webp')),
};
