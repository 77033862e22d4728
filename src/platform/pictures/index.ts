import type { ImageSourcePropType } from 'react-native';

/**
 * Fetches built-in pictures, so that they are drawn together with what stands around them. Tells whether they are drawn
 * at once from now on: phones have them at hand, but still unpack each one.
 */
export const fetchPictures = async (_sources: readonly ImageSourcePropType[]): Promise<boolean> => false;
