import { aroundCaret, caret, collapseTo } from './caret';
import { content } from './page';

const ITEM = 'ol.x-todo > li';
const BOX = 'x-todo-box';

export function addMissingBoxes() {
  const at = caret();
  for (const item of content.querySelectorAll(ITEM)) {
    const first = item.firstChild;
    if (first instanceof Element && first.className === BOX) continue;
    item.prepend(item.querySelector(`:scope > .${BOX}`) ?? newBox());
    if (at?.focus === item) collapseTo(item, 1);
  }
}

/** Whether the caret stands in a to-do without words. */
export function isAtEmptyTodo(): boolean {
  const item = aroundCaret(ITEM);
  return item !== null && !item.textContent.trim() && !item.querySelector('img');
}

export function todoWithoutBox(): Element | null {
  const item = aroundCaret(ITEM);
  return item?.querySelector(`:scope > .${BOX}`) ? null : item;
}

function newBox() {
  const box = document.createElement('span');
  box.setAttribute('contenteditable', 'false');
  box.className = BOX;
  const input = document.createElement('input');
  input.setAttribute('type', 'checkbox');
  box.append(input);
  return box;
}
