// Written by `npm run art`.
import { picture } from './picture';

export const roomArt = {
  'room/menu-shop': picture(48, 48, () => require('../../../assets/room/menu-shop.png')),
  'room/menu-decorate': picture(48, 48, () => require('../../../assets/room/menu-decorate.png')),
  'room/menu-storage': picture(48, 48, () => require('../../../assets/room/menu-storage.png')),
  'room/menu-clothes': picture(48, 48, () => require('../../../assets/room/menu-clothes.png')),
  'room/signpost': picture(44, 52, () => require('../../../assets/room/signpost.png')),
  'room/telescope': picture(48, 52, () => require('../../../assets/room/telescope.png')),
  'room/daily-scroll': picture(36, 38.65, () => require('../../../assets/room/daily-scroll.webp')),
  'room/room-settings': picture(32, 32, () => require('../../../assets/room/room-settings.webp')),
  'room/snapshot/camera': picture(37.333, 37.333, () => require('../../../assets/room/snapshot/camera.webp')),
  'room/snapshot/album': picture(26, 26, () => require('../../../assets/room/snapshot/album.webp')),
  'room/reward/letter-closed': picture(64, 48, () => require('../../../assets/room/reward/letter-closed.webp')),
};
