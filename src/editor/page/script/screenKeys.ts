import { caret } from './caret';
import { content, options } from './page';
import { caretBox } from './places';

/** Share of the text in sight that a step takes: tools cover some, and the last lines help to find one's place. */
const SHARE = 0.75;

/** The page is as high as its text: browsers would go to the very end for the next screen. */
export function screenKey({ key, shiftKey, ctrlKey, altKey }: KeyboardEvent) {
  const direction = key === 'PageDown' ? 'forward' : key === 'PageUp' ? 'backward' : null;
  if (!direction || !options.useContainer || ctrlKey || altKey) return null;
  return () => {
    const observer = new IntersectionObserver(([seen]) => {
      observer.disconnect();
      if (seen) moveCaret(direction, seen.intersectionRect.height * SHARE, shiftKey);
    });
    observer.observe(content);
  };
}

function moveCaret(direction: 'forward' | 'backward', distance: number, isChoosing: boolean) {
  const selection = document.getSelection();
  const start = caretBox()?.y ?? 0;
  let before = caret();
  for (let moved = 0; before && moved < distance; moved = Math.abs((caretBox()?.y ?? 0) - start)) {
    selection?.modify(isChoosing ? 'extend' : 'move', direction, 'line');
    const now = caret();
    if (now?.focus === before.focus && now.focusOffset === before.focusOffset) break;
    before = now;
  }
}
