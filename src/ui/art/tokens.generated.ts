// Written by `npm run art`.
import { picture } from './picture';

export const tokensArt = {
  'room/room-coin': picture(74, 75, () => require('../../../assets/room/room-coin.webp')),
  'streak': picture(60, 60, () => require('../../../assets/streak.png')),
  'streak/flame-hero': picture(60, 60, () => require('../../../assets/streak/flame-hero.webp')),
  'streak/flame-dot': picture(24, 24, () => require('../../../assets/streak/flame-dot.webp')),
  'streak/flame-sheet': picture(40, 40, () => require('../../../assets/streak/flame-sheet.webp')),
  'celebrate-effect': picture(180, 180, () => require('../../../assets/celebrate-effect.gif')),
  'celebrate-effect-still': picture(180, 180, () => require('../../../assets/celebrate-effect-still.webp')),
};
