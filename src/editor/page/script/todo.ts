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

/** The to-do without words that the caret stands in. */
export function emptyTodoAtCaret(): Element | null {
  const item = aroundCaret(ITEM);
  return item?.textContent.trim() || item?.querySelector('img') ? null : item;
}

export function todoWithoutBox(): Element | null {
  const item = aroundCaret(ITEM);
  return item?.querySelector(`:scope > .${BOX}`) ? null : item;
}

/** The to-do at whose start the caret stands. */
export function todoStartingAtCaret(): Element | null {
  const item = aroundCaret(ITEM);
  const at = caret();
  if (!item || !at || !document.getSelection()?.isCollapsed) return null;
  const before = document.createRange();
  before.setStart(item, 0);
  before.setEnd(at.focus, at.focusOffset);
  return before.toString() || before.cloneContents().querySelector('img') ? null : item;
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
