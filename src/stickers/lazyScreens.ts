import { lazyScreen } from '@/app/screen/loading/lazyScreen';

export const NolloShop = lazyScreen(async () => (await import('@/stickers/shop/NolloShop')).NolloShop);
export const StickerResult = lazyScreen(
  async () => (await import('@/stickers/reveal/StickerResult')).StickerResult,
);
export const BatchStickerResult = lazyScreen(
  async () => (await import('@/stickers/reveal/BatchStickerResult')).BatchStickerResult,
);
export const EditStickerScreen = lazyScreen(
  async () => (await import('@/stickers/editor/EditStickerScreen')).EditStickerScreen,
);
export const StickerSettings = lazyScreen(
  async () => (await import('@/stickers/picker/order/StickerSettings')).StickerSettings,
);
