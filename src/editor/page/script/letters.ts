type Letters = { typedAt: number; length: number };

const REMEMBERED = 50;
const typed: Letters[] = [];

export function rememberLetters(letters: Letters) {
  typed.push(letters);
  if (typed.length > REMEMBERED) typed.shift();
}

export function forgetLetters() {
  typed.length = 0;
}

/** Changes what was typed from that moment on, or, without one, last. The caret stays behind it. */
export function changeLetters(change: () => void, since = typed.at(-1)?.typedAt ?? Infinity): boolean {
  const selection = document.getSelection();
  const length = typed.reduce((sum, letters) => sum + (letters.typedAt >= since ? letters.length : 0), 0);
  if (!selection?.isCollapsed || length === 0) return false;
  // Counted, because browsers put other nodes into the place of those typed into.
  for (let step = 0; step < length && selection.toString().length < length; step += 1)
    selection.modify('extend', 'backward', 'character');
  change();
  selection.collapseToEnd();
  return true;
}
