import { copyOwn } from './copy';
import { removeLine } from './lists';
import { trimPlainNextLine } from './selection';
import { content } from './page';
import { walkByKeys } from './reports';
import { emptyTodo, firstTodo } from './todo';

let isOwn = false;
export const isDragging = () => isOwn;

export function listenToDragging() {
  let from: Element | null = null;
  let isTaken = false;
  content.addEventListener('dragstart', ({ dataTransfer }) => {
    isOwn = true;
    isTaken = false;
    copyOwn(dataTransfer, true);
  });
  content.addEventListener('dragend', () => {
    isOwn = false;
  });
  content.addEventListener('drop', () => {
    if (!isOwn) return;
    // Browsers lose what is dragged into the next line when that moves up as the lines join.
    trimPlainNextLine();
    // The browser moves the text right after this event; "dragend" doesn't reach what was moved away.
    setTimeout(() => {
      isOwn = false;
      // The place may have gone with the text.
      if (isTaken) walkByKeys('undo');
    });
  });
  content.addEventListener('beforeinput', ({ inputType }) => {
    if (inputType === 'deleteByDrag') from = firstTodo();
  });
  content.addEventListener('input', (event) => {
    if (!(event instanceof InputEvent)) return;
    if (event.inputType === 'insertFromDrop') isTaken = false;
    if (event.inputType !== 'deleteByDrag') return;
    isTaken = true;
    // Browsers take an emptied line away, but not one that has a box.
    const left = from && emptyTodo(from);
    if (left?.isConnected) removeLine(left);
  });
}
