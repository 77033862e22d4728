import { useStickerCatalog } from '../catalog/catalogState';
import { useStickerOwnership } from './useStickerOwnership';

/** Returns all data about stickers: the whole catalog, and the user's own stickers. */
export const useData = () => ({ ...useStickerCatalog(), ...useStickerOwnership() });
