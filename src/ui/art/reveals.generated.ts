// Written by `npm run art`.
import { picture } from './picture';

export const revealsArt = {
  'shop/reveal/cauldron-asleep': picture(260, 310, () => require('../../../assets/shop/reveal/cauldron-asleep.webp')),
  'shop/reveal/cauldron-laughing': picture(260, 310, () => require('../../../assets/shop/reveal/cauldron-laughing.webp')),
  'shop/reveal/cauldron-amazed': picture(260, 310, () => require('../../../assets/shop/reveal/cauldron-amazed.webp')),
  'shop/reveal/cauldron-in-love': picture(260, 310, () => require('../../../assets/shop/reveal/cauldron-in-love.webp')),
  'shop/reveal/cauldron-lid': picture(260, 310, () => require('../../../assets/shop/reveal/cauldron-lid.webp')),
  'shop/reveal/cauldron-splash': picture(260, 310, () => require('../../../assets/shop/reveal/cauldron-splash.webp')),
  'onboarding/first-run/draw-result-cauldron': picture(219.67, 181.168, () => require('../../../assets/onboarding/first-run/draw-result-cauldron.webp'), { mouth: { x: 109.84, y: 51.4 } }),
  'shop/reveal/heart': picture(34, 34, () => require('../../../assets/shop/reveal/heart.webp')),
  'star-yellow-fill': picture(30, 30, () => require('../../../assets/star-yellow-fill.webp')),
};
