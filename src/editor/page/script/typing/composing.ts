import { content } from '../page';

/** Whether a keyboard is composing a word. The library forgets it after a pause. */
export let isComposing = false;
const waiting: (() => void)[] = [];

content.addEventListener('compositionupdate', () => {
  isComposing = true;
});
// The library comes first.
document.addEventListener('compositionend', end);
document.addEventListener('keydown', (event) => {
  if (!event.isComposing) end();
});

function end() {
  isComposing = false;
  // What the word has become is read before.
  queueMicrotask(doWaiting);
}

function doWaiting() {
  for (const act of waiting.splice(0)) act();
}

/** A word that changes under a keyboard's hands may be written twice: what formats its letters waits for its end. */
export const afterWord = (act: () => void) => void waiting.push(act);

/** What changes more than its letters ends the word first. Only by the focus do all keyboards notice that it is gone. */
export function endWord() {
  if (!isComposing) return;
  content.blur();
  content.focus({ preventScroll: true });
  doWaiting();
}

const LONGEST_END_MS = 200;

/** Safari ends a word only in a moment. If its line has changed by then, it writes all that follows nowhere. */
export function afterEndedWord(act: () => void) {
  endWord();
  // Elsewhere a letter might come first.
  if (!isComposing) return act();
  const latest = setTimeout(end, LONGEST_END_MS);
  afterWord(() => {
    clearTimeout(latest);
    setTimeout(act);
  });
}
