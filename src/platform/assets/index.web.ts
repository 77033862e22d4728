import type { Assets } from './types';

export const assets: Assets = {
  async addressOf(file) {
    if (typeof file === 'number') throw new Error(`No built-in file has the number ${file}`);
    return typeof file === 'string' ? file : file.uri;
  },
};
