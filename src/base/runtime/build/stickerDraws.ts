/**
 * Whether users can draw random new stickers in this build. By default, they can on phones only, and browsers just show
 * the stickers that users already have.
 */
export const STICKER_DRAWS_HERE =
  process.env.EXPO_OS !== 'web' || process.env.EXPO_PUBLIC_STICKER_DRAWS === 'true';
