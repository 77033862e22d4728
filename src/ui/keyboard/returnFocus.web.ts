/** By then the screen that was left is out of reach. */
const AFTER_MS = 100;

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
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    const latest = focused.findLast((element) => element.isConnected && !element.closest('[inert]'));
    // A page that has just come up hides it.
    if (latest?.checkVisibility()) latest.focus({ preventScroll: true });
  }, AFTER_MS);
}
