import type { OnHistoryKey, OnShortcut } from './types';

/** The handler answers whether it has dealt with the press. Returns how to stop. */
export const onShortcut: OnShortcut = (handler) => {
  const listen = (event: KeyboardEvent) => {
    const isPlain = event.altKey && !event.ctrlKey && !event.metaKey && !event.shiftKey;
    if (isPlain && !event.repeat && handler(event.code)) event.preventDefault();
  };
  window.addEventListener('keydown', listen);
  return () => window.removeEventListener('keydown', listen);
};

/** Fields and dialogs have a history of their own. */
const OWN_HISTORY = 'input, textarea, [contenteditable], [role=dialog]';

export const onHistoryKey: OnHistoryKey = (handler) => {
  const listen = (event: KeyboardEvent) => {
    const { ctrlKey, metaKey, altKey, shiftKey, target } = event;
    const key = event.key.toLowerCase();
    if (altKey || ctrlKey === metaKey || (key !== 'z' && !(key === 'y' && ctrlKey))) return;
    if (target instanceof Element && target.closest(OWN_HISTORY)) return;
    event.preventDefault();
    handler(key === 'y' || shiftKey ? 'redo' : 'undo');
  };
  window.addEventListener('keydown', listen);
  return () => window.removeEventListener('keydown', listen);
};
