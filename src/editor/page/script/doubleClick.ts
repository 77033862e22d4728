import { DOUBLE_TAP_SLOP_PX } from '../protocol';
import { caret, placeCaret, type Caret } from './caret';

/** Where no letter is, a second click selects what begins below the line, and shows nothing: both mean the caret of the first. */
export function listenToDoubleClicks() {
  let first: { caret: Caret | null; x: number; y: number } | undefined;
  document.addEventListener('mousedown', ({ detail, clientX: x, clientY: y }) => {
    first = detail === 2 ? { caret: caret(), x, y } : undefined;
  });
  document.addEventListener('mouseup', ({ clientX, clientY }) => {
    if (!first?.caret || document.getSelection()?.toString().trim()) return;
    const isDrag = Math.hypot(clientX - first.x, clientY - first.y) > DOUBLE_TAP_SLOP_PX;
    if (!isDrag) placeCaret(first.caret);
  });
}
