// Written by `npm run art`.
import { picture } from './picture';

export const propsArt = {
  'room/fitting/fitting-rail': picture(155.82, 137, () => require('../../../assets/room/fitting/fitting-rail.webp')),
  'room/fitting/fitting-mirror': picture(115, 175, () => require('../../../assets/room/fitting/fitting-mirror.webp')),
  'room/fitting/fitting-plant': picture(63.71, 87, () => require('../../../assets/room/fitting/fitting-plant.webp')),
  'room/fitting/fitting-basket': picture(89, 89, () => require('../../../assets/room/fitting/fitting-basket.webp')),
  'room/fitting/fitting-stool': picture(76.34, 64, () => require('../../../assets/room/fitting/fitting-stool.webp')),
  'room/fitting/fitting-rug': picture(223, 223, () => require('../../../assets/room/fitting/fitting-rug.webp')),
  'shop/shop-mirror': picture(139, 166, () => require('../../../assets/shop/shop-mirror.webp')),
  'shop/shop-desk': picture(140, 119.85, () => require('../../../assets/shop/shop-desk.webp')),
  'shop/shop-rug': picture(150, 100, () => require('../../../assets/shop/shop-rug.webp')),
  'shop/shop-cauldron': picture(80, 69.37, () => require('../../../assets/shop/shop-cauldron.webp')),
  'shop/shop-album': picture(71, 71, () => require('../../../assets/shop/shop-album.webp')),
};
