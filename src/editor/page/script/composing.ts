import { content } from './page';

/** Whether a keyboard is composing a word. The library forgets it after a pause. */
export let isComposing = false;
const waiting: (() => void)[] = [];

content.addEventListener('compositionupdate', () => {
  isComposing = true;
});
content.addEventListener('compositionend', end);
content.addEventListener('keydown', (event) => {
  if (!event.isComposing) end();
});

function end() {
  isComposing = false;
  // First the library reads what the word has become.
  queueMicrotask(() => {
    for (const act of waiting.splice(0)) act();
  });
}

/** A word that changes under a keyboard's hands may be written twice: what formats its letters waits for its end. */
export const afterWord = (act: () => void) => void waiting.push(act);

/** What changes more than letters ends the word. Only by the focus do all keyboards notice that it is gone. */
export function endWord() {
  if (!isComposing) return;
  content.blur();
  content.focus({ preventScroll: true });
}
