const DOUBLE_PRESS_MS = 400;
const PRESSES = new Set(['Enter', ' ']);

let last = { key: '', at: 0, target: null as EventTarget | null };

type Press = Pick<
  KeyboardEvent,
  'key' | 'target' | 'timeStamp' | 'isTrusted' | 'repeat' | 'preventDefault' | 'stopImmediatePropagation'
>;

/**
 * A second press of the same key, or one that is held, doesn't reach what the first one has just opened: the focus
 * stands on its first button.
 */
export function dropSecondPress(event: Press): void {
  const { key, target, timeStamp: at, isTrusted, repeat } = event;
  if (!isTrusted) return;
  const isSecond = PRESSES.has(key) && key === last.key && (repeat || at - last.at < DOUBLE_PRESS_MS);
  if (!isSecond) {
    last = { key, at, target };
    return;
  }
  if (target === last.target) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}
