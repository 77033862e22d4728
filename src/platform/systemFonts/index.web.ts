import type { SystemFonts } from './types';

export type { SystemFontFace } from './types';

export const systemFonts: SystemFonts = { resolve: async () => [] };
