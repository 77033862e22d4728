import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  copy: (text) =>
    navigator.clipboard.writeText(text).then(
      () => true,
      () => false,
    ),
};
