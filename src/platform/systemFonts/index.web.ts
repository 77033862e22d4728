import type { SystemFonts } from './types';

export const systemFonts: SystemFonts = { resolve: async () => [] };
