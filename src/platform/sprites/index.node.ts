import type { OpenSpriteSheet } from './types';

/** Node has nothing to draw on: the address tells what would be painted. */
export const openSpriteSheet: OpenSpriteSheet = async (file) => ({
  paint: (sprite) => `data:text/plain,${encodeURIComponent(JSON.stringify({ file, ...sprite }))}`,
});
