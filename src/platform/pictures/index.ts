import type { ImageSourcePropType } from 'react-native';

/** Fetches built-in pictures, so that they are drawn together with what stands around them; phones have them at hand. */
export const fetchPictures = async (_sources: readonly ImageSourcePropType[]): Promise<void> => undefined;
