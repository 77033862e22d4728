/** By then the screen that was left is out of reach, and what faded out is gone. */
const AFTER_MS = [100, 500];

/** What had the keyboard's focus and still stands, the latest at the end. */
let focused: HTMLElement[] = [];
let isByKeyboard = false;

document.addEventListener('focusin', ({ target }) => {
  if (!(target instanceof HTMLElement)) return;
  focused = focused.filter((element) => element.isConnected && element !== target);
  focused.push(target);
});
// Keys that the app makes itself tell nothing: an entry's page passes Escape on, and so does the browser's way back.
window.addEventListener('keydown', ({ isTrusted }) => void (isByKeyboard ||= isTrusted), true);
window.addEventListener('pointerdown', () => void (isByKeyboard = false), true);

/** Whoever comes back to a screen by the keyboard goes on where they left it. */
export function returnFocus(): void {
  if (!isByKeyboard) return;
  for (const ms of AFTER_MS) setTimeout(focusLatest, ms);
}

function focusLatest() {
  if (document.activeElement !== document.body) return;
  const latest = focused.findLast((element) => element.isConnected && !element.closest('[inert], :disabled'));
  // A page that has just come up hides it.
  if (latest?.checkVisibility()) latest.focus({ preventScroll: true });
}
