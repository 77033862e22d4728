// Written by `npm run art`.
import { picture } from './picture';

export const emojiArt = {
  'mood/basic/emoji-heart': picture(120, 120, () => require('../../../assets/mood/basic/emoji-heart.png')),
  'mood/basic/emoji-poo': picture(120, 120, () => require('../../../assets/mood/basic/emoji-poo.png')),
  'mood/basic/emoji-bread': picture(120, 120, () => require('../../../assets/mood/basic/emoji-bread.png')),
  'mood/basic/emoji-donut': picture(120, 120, () => require('../../../assets/mood/basic/emoji-donut.png')),
  'mood/basic/emoji-flower': picture(120, 120, () => require('../../../assets/mood/basic/emoji-flower.png')),
  'mood/basic/emoji-rainbow': picture(120, 120, () => require('../../../assets/mood/basic/emoji-rainbow.png')),
  'mood/basic/emoji-cherry': picture(120, 120, () => require('../../../assets/mood/basic/emoji-cherry.png')),
  'mood/basic/emoji-coffee': picture(120, 120, () => require('../../../assets/mood/basic/emoji-coffee.png')),
  'mood/basic/emoji-egg': picture(120, 120, () => require('../../../assets/mood/basic/emoji-egg.png')),
  'mood/basic/emoji-bulb': picture(120, 120, () => require('../../../assets/mood/basic/emoji-bulb.png')),
  'mood/basic/emoji-note': picture(120, 120, () => require('../../../assets/mood/basic/emoji-note.png')),
  'mood/basic/emoji-soccer': picture(120, 120, () => require('../../../assets/mood/basic/emoji-soccer.png')),
  'mood/basic/emoji-cake': picture(120, 120, () => require('../../../assets/mood/basic/emoji-cake.png')),
  'mood/basic/emoji-check': picture(120, 120, () => require('../../../assets/mood/basic/emoji-check.png')),
  'mood/basic/emoji-think': picture(120, 120, () => require('../../../assets/mood/basic/emoji-think.png')),
  'mood/basic/emoji-clock': picture(120, 120, () => require('../../../assets/mood/basic/emoji-clock.png')),
  'mood/basic/emoji-magnify': picture(120, 120, () => require('../../../assets/mood/basic/emoji-magnify.png')),
  'mood/basic/emoji-gift': picture(120, 120, () => require('../../../assets/mood/basic/emoji-gift.png')),
  'mood/basic/emoji-music': picture(120, 120, () => require('../../../assets/mood/basic/emoji-music.png')),
  'mood/basic/emoji-star': picture(120, 120, () => require('../../../assets/mood/basic/emoji-star.png')),
  'mood/basic/emoji-calendar': picture(120, 120, () => require('../../../assets/mood/basic/emoji-calendar.png')),
  'mood/basic/emoji-saturn': picture(120, 120, () => require('../../../assets/mood/basic/emoji-saturn.png')),
};
