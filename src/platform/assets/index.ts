import { Asset } from 'expo-asset';
import type { Assets } from './types';

export type { Assets, BuiltInFile } from './types';

export const assets: Assets = {
  async addressOf(file) {
    if (typeof file === 'object') return file.uri;
    const { localUri, uri } = await Asset.fromModule(file).downloadAsync();
    return localUri ?? uri;
  },
};
