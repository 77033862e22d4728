const DOUBLE_PRESS_MS = 400;
const PRESSES = new Set(['Enter', ' ']);

let last = { key: '', at: 0, target: null as EventTarget | null };

/** A second press of the same key doesn't reach what the first one has just opened: the focus stands on its first button. */
export function dropSecondPress(event: KeyboardEvent): void {
  const { key, target, timeStamp: at, isTrusted } = event;
  if (!isTrusted) return;
  const isSecond = PRESSES.has(key) && key === last.key && at - last.at < DOUBLE_PRESS_MS;
  if (!isSecond) {
    last = { key, at, target };
    return;
  }
  if (target === last.target) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}
