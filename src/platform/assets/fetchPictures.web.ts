import { Image, type ImageSourcePropType } from 'react-native';

export async function fetchPictures(sources: readonly ImageSourcePropType[]): Promise<boolean> {
  const addresses = sources.map((source) => Image.resolveAssetSource(source)?.uri ?? '');
  await Promise.allSettled(addresses.map((address) => Image.prefetch(address)));
  return true;
}
