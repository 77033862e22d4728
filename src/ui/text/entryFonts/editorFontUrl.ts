/** Whether all fonts stand next to the editor page, so that none is copied or fetched. */
export const EDITOR_FONTS_SERVED = false;

/** Where the editor page finds a font file: in the folder that is its base address. */
export const editorFontUrl = (file: string): string => file;
