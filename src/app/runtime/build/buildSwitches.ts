/**
 * Whether users can get new stickers by chance in this build. By default, browsers only show those that users got on
 * their phones.
 */
export const STICKER_DRAWS_HERE =
  process.env.EXPO_OS !== 'web' || process.env.EXPO_PUBLIC_STICKER_DRAWS === 'true';
