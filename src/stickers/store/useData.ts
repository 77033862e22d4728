import { useStickerCatalog } from '@/stickers/catalog/catalogState';
import { useStickerOwnership } from './useStickerOwnership';

/** Every sticker there is, and those that the user has. */
export const useData = () => ({ ...useStickerCatalog(), ...useStickerOwnership() });
