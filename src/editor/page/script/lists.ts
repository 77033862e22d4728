import { aroundCaret, caret, keepingCaret } from './caret';
import { putIntoLine } from './lines';
import { content } from './page';

export type ListKind = 'ul' | 'ol' | 'todo';

const SELECTORS: Record<ListKind, string> = { ul: 'ul', ol: 'ol:not(.x-todo)', todo: 'ol.x-todo' };

/** The selected lines become a list, or plain lines if they are such a list already. */
export function toggleList(kind: ListKind) {
  keepingCaret(() => {
    const lines = selectedLines();
    const isOn = lines.every((line) => line.parentElement?.matches(SELECTORS[kind]));
    if (lines.some(isNested)) {
      if (isOn) outdentItems();
      else for (const list of new Set(lines.map((line) => line.parentElement))) changeKind(list, kind);
      return;
    }
    for (const line of lines) {
      const plain = line.matches('li') ? takeOut(line) : line;
      if (!isOn) putIntoList(plain, kind);
    }
  });
}

/** Moves the selected items one level in, below the item above them. */
export function indentItems() {
  keepingCaret(() => {
    for (const item of selectedLines().filter((line) => line.matches('li'))) {
      const above = item.previousElementSibling;
      const below = item.nextElementSibling;
      const list = item.parentElement;
      if (!above || !list) continue;
      const inner = above.matches('ul, ol') ? above : list.cloneNode(false);
      if (inner !== above) above.after(inner);
      inner.appendChild(item);
      if (!below?.matches('ul, ol')) continue;
      for (const child of Array.from(below.childNodes)) inner.appendChild(child);
      below.remove();
    }
  });
}

/** Moves the selected items one level out; from the first level they leave the list. */
export function outdentItems() {
  keepingCaret(() => {
    for (const item of selectedLines().filter((line) => line.matches('li'))) {
      const list = item.parentElement;
      if (!isNested(item) || !list) {
        takeOut(item);
        continue;
      }
      const below = list.cloneNode(false);
      while (item.nextSibling) below.appendChild(item.nextSibling);
      list.after(item);
      if (below.hasChildNodes()) item.after(below);
      if (!list.firstElementChild) list.remove();
    }
  });
}

/** Whether the caret stands at the start of an item. */
export function isAtItemStart(): boolean {
  const item = aroundCaret('li');
  const at = caret();
  if (!item || !at || !document.getSelection()?.isCollapsed) return false;
  const before = document.createRange();
  before.setStart(item, 0);
  before.setEnd(at.focus, at.focusOffset);
  return !before.toString() && !before.cloneContents().querySelector('img');
}

/** The item becomes a plain line; those below it stay a list. */
export function takeOut(item: Element): Element {
  const line = document.createElement('div');
  const list = item.parentElement;
  if (!list) return line;
  item.querySelector(':scope > .x-todo-box')?.remove();
  line.append(...item.childNodes);
  if (!line.hasChildNodes()) line.append(document.createElement('br'));

  const below = list.cloneNode(false);
  while (item.nextSibling) below.appendChild(item.nextSibling);
  item.remove();
  list.after(line);
  if (below.hasChildNodes()) line.after(below);
  if (!list.firstElementChild) list.remove();
  return line;
}

function putIntoList(line: Element, kind: ListKind) {
  const item = document.createElement('li');
  item.append(...line.childNodes);
  const above = line.previousElementSibling;
  const below = line.nextElementSibling;
  const list = above?.matches(SELECTORS[kind]) ? above : newList(kind);
  if (list === above) line.remove();
  else line.replaceWith(list);
  list.append(item);
  if (!below?.matches(SELECTORS[kind])) return;
  list.append(...below.childNodes);
  below.remove();
}

function changeKind(list: Element | null, kind: ListKind) {
  const next = newList(kind);
  for (const box of list?.querySelectorAll(':scope > li > .x-todo-box') ?? []) box.remove();
  next.append(...(list?.childNodes ?? []));
  list?.replaceWith(next);
}

function newList(kind: ListKind) {
  const list = document.createElement(kind === 'ul' ? 'ul' : 'ol');
  if (kind === 'todo') list.className = 'x-todo';
  return list;
}

const isNested = (line: Element) => line.matches('li') && line.parentElement?.parentElement !== content;

function selectedLines(): Element[] {
  const selection = document.getSelection();
  if (!caret() || !selection?.rangeCount) return [];
  const range = selection.getRangeAt(0);
  for (const node of Array.from(content.childNodes)) if (range.intersectsNode(node)) putIntoLine(node);
  const isSelected = (element: Element) => range.intersectsNode(element);
  return Array.from(content.children)
    .filter((block) => isSelected(block) && !block.matches('[contenteditable="false"], hr, table'))
    .flatMap((block) => {
      if (!block.matches('ul, ol')) return block;
      const items = Array.from(block.querySelectorAll('li')).filter(isSelected);
      return items.filter((item) => !items.some((other) => other !== item && item.contains(other)));
    });
}
