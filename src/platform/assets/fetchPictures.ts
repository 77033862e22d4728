import type { ImageSourcePropType } from 'react-native';

/**
 * Preloads built-in pictures, so that they appear together with their surroundings. Resolves to whether they can be
 * drawn immediately afterward. On phones they can't: they are part of the app, but each one still has to be decoded.
 */
export const fetchPictures = async (_sources: readonly ImageSourcePropType[]): Promise<boolean> => false;
