import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  /** Pages without https have no clipboard. */
  async copy(text) {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return false;
    }
  },
};
