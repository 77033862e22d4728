// Written by `npm run art`.
import { picture } from './picture';

export const surprisesArt = {
  'room/reward/gift-closed': picture(285, 259, () => require('../../../assets/room/reward/gift-closed.webp')),
  'room/reward/gift-open': picture(285, 259, () => require('../../../assets/room/reward/gift-open.webp')),
  'room/reward/gift-home-rays': picture(270.6, 272, () => require('../../../assets/room/reward/gift-home-rays.webp')),
  'room/reward/gift-rays': picture(280, 268, () => require('../../../assets/room/reward/gift-rays.webp')),
  'room/reward/gift-burst': picture(104, 104, () => require('../../../assets/room/reward/gift-burst.webp')),
  'room/reward/gift-sparkle': picture(38, 38, () => require('../../../assets/room/reward/gift-sparkle.webp')),
  'room/reward/gift-ribbon-lid': picture(61, 19, () => require('../../../assets/room/reward/gift-ribbon-lid.webp')),
  'room/reward/gift-ribbon-bow-left': picture(17.5, 16.75, () => require('../../../assets/room/reward/gift-ribbon-bow-left.webp')),
  'room/reward/gift-ribbon-bow-right': picture(17.5, 16.75, () => require('../../../assets/room/reward/gift-ribbon-bow-right.webp')),
  'stickers/season/2026-winter/box': picture(186, 187.75, () => require('../../../assets/stickers/season/2026-winter/box.webp')),
  'stickers/season/2026-winter/box-body': picture(186, 187.75, () => require('../../../assets/stickers/season/2026-winter/box-body.webp')),
  'stickers/season/2026-winter/box-body-open': picture(186, 187.75, () => require('../../../assets/stickers/season/2026-winter/box-body-open.webp')),
  'stickers/season/2026-winter/box-lid': picture(186, 187.75, () => require('../../../assets/stickers/season/2026-winter/box-lid.webp')),
};
