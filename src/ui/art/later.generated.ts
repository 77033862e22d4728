// Written by `npm run art`.
import { picture } from './picture';

export const laterArt = {
  'decorate-icon-thanks': picture(36, 36, () => require('../../../assets/decorate-icon-thanks.webp')),
  'nollo-care/play/wand': picture(44, 44, () => require('../../../assets/nollo-care/play/wand.webp')),
  'room/fitting/fitting-rail': picture(90, 90, () => require('../../../assets/room/fitting/fitting-rail.webp')),
  'room/fitting/fitting-mirror': picture(90, 90, () => require('../../../assets/room/fitting/fitting-mirror.webp')),
  'room/fitting/fitting-plant': picture(90, 90, () => require('../../../assets/room/fitting/fitting-plant.webp')),
  'room/fitting/fitting-basket': picture(90, 90, () => require('../../../assets/room/fitting/fitting-basket.webp')),
  'room/fitting/fitting-stool': picture(90, 90, () => require('../../../assets/room/fitting/fitting-stool.webp')),
  'room/fitting/fitting-rug': picture(90, 90, () => require('../../../assets/room/fitting/fitting-rug.webp')),
  'room/reward/gift-open': picture(280, 268, () => require('../../../assets/room/reward/gift-open.webp')),
  'room/reward/gift-home-rays': picture(280, 268, () => require('../../../assets/room/reward/gift-home-rays.webp')),
  'room/reward/gift-rays': picture(280, 268, () => require('../../../assets/room/reward/gift-rays.webp')),
  'room/reward/gift-burst': picture(280, 268, () => require('../../../assets/room/reward/gift-burst.webp')),
  'room/reward/gift-sparkle': picture(280, 268, () => require('../../../assets/room/reward/gift-sparkle.webp')),
  'room/reward/gift-ribbon-lid': picture(280, 268, () => require('../../../assets/room/reward/gift-ribbon-lid.webp')),
  'room/reward/gift-ribbon-bow-left': picture(17.5, 16.75, () => require('../../../assets/room/reward/gift-ribbon-bow-left.webp')),
  'room/reward/gift-ribbon-bow-right': picture(17.5, 16.75, () => require('../../../assets/room/reward/gift-ribbon-bow-right.webp')),
  'shop/shop-mirror': picture(150, 120, () => require('../../../assets/shop/shop-mirror.webp')),
  'shop/shop-desk': picture(150, 120, () => require('../../../assets/shop/shop-desk.webp')),
  'shop/shop-rug': picture(150, 120, () => require('../../../assets/shop/shop-rug.webp')),
  'shop/shop-cauldron': picture(150, 120, () => require('../../../assets/shop/shop-cauldron.webp')),
  'stickers/season/2026-winter/box': picture(186, 187.75, () => require('../../../assets/stickers/season/2026-winter/box.webp')),
  'stickers/season/2026-winter/box-body': picture(186, 187.75, () => require('../../../assets/stickers/season/2026-winter/box-body.webp')),
  'stickers/season/2026-winter/box-body-open': picture(186, 187.75, () => require('../../../assets/stickers/season/2026-winter/box-body-open.webp')),
  'stickers/season/2026-winter/box-lid': picture(186, 187.75, () => require('../../../assets/stickers/season/2026-winter/box-lid.webp')),
};
