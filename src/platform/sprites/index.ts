export { openSpriteSheet } from './openWithSkia';
export type * from './types';
