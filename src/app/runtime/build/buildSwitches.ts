/**
 * Whether users can get new stickers by chance in this build. By default, browsers only show those that users got on
 * their phones.
 */
export const CAN_DRAW_STICKERS =
  process.env.EXPO_OS !== 'web' || process.env.EXPO_PUBLIC_STICKER_DRAWS === 'true';
