import type { OnShortcut } from './types';

/** The handler answers whether it has dealt with the press. Returns how to stop. */
export const onShortcut: OnShortcut = (handler) => {
  const listen = (event: KeyboardEvent) => {
    const isPlain = event.altKey && !event.ctrlKey && !event.metaKey && !event.shiftKey;
    if (isPlain && !event.repeat && handler(event.code)) event.preventDefault();
  };
  window.addEventListener('keydown', listen);
  return () => window.removeEventListener('keydown', listen);
};
