import type { Folder } from '@/platform/files';

/** The folder of each area in the media store. Some areas share one. */
const AREA_FOLDERS = {
  entry: 'document/',
  customSticker: 'document/',
  appData: 'document/',
  roomPhoto: 'document/',
  stickerCatalog: 'document/image/',
  decoStickerCatalog: 'document/image/stickers/',
  cache: 'cache/',
  pickerCache: 'cache/picker/',
  care: 'document/nollo-care/',
  editorFont: 'document/editor-fonts/',
  widget: 'document/widget/',
  recapPrint: 'cache/RecapBookPrint/',
} as const satisfies Record<string, Folder>;

export type MediaArea = keyof typeof AREA_FOLDERS;

export const folderOf = (area: MediaArea): Folder => AREA_FOLDERS[area];

/** The address of a stored media file. */
export type MediaRef = {
  area: MediaArea;
  /** One path segment. The empty name stands for the area's folder. */
  name: string;
  /** An older absolute address of the same file. */
  storedUri?: string;
};
