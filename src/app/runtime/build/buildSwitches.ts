/** The browser shows what was drawn on the phone, unless its build says otherwise. */
export const STICKER_DRAWS_HERE =
  process.env.EXPO_OS !== 'web' || process.env.EXPO_PUBLIC_STICKER_DRAWS === 'true';
