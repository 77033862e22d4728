import { aroundCaret, caret, keepingCaret, selectedRange } from './caret';
import { elementBeside, hasBlocks, isStartOf, newLine, NOT_LINES, putIntoLine } from './lines';
import { content } from './page';

export type ListKind = 'ul' | 'ol' | 'todo';

const SELECTORS: Record<ListKind, string> = { ul: 'ul', ol: 'ol:not(.x-todo)', todo: 'ol.x-todo' };

/** The selected lines become a list, or plain lines if they are such a list already. */
export function toggleList(kind: ListKind) {
  keepingCaret(() => {
    const lines = selectedLines();
    const isOn = lines.every((line) => line.parentElement?.matches(SELECTORS[kind]));
    const isLayered = lines.some(isNested);
    if (isOn && isLayered) return outdentLines();
    const items: Element[] = isLayered ? lines.filter((line) => line.matches('li')) : [];
    // One level can't leave without those below it.
    for (const list of new Set(items.map((item) => item.parentElement))) if (list) changeKind(list, kind);
    for (const line of lines.filter((one) => !items.includes(one))) {
      const plain = line.matches('li') ? takeOut(line) : line;
      if (isOn) continue;
      while (plain.parentElement !== content) moveOut(plain);
      putIntoList(plain, kind);
    }
  });
}

/** Moves the selected lines one level in; items go below the one above them. */
export function indentLines() {
  keepingCaret(() => {
    let quote: Element | undefined;
    for (const line of selectedLines()) {
      if (line.matches('li')) indentItem(line);
      else {
        if (!quote || line.previousSibling !== quote) line.before((quote = newIndent()));
        quote.append(line);
      }
    }
  });
}

function indentItem(item: Element) {
  const above = item.previousElementSibling;
  const below = item.nextElementSibling;
  const list = item.parentElement;
  if (!above || !list) return;
  const inner = above.matches('ul, ol') ? above : list.cloneNode(false);
  if (inner !== above) above.after(inner);
  inner.appendChild(item);
  if (!below?.matches('ul, ol')) return;
  for (const child of Array.from(below.childNodes)) inner.appendChild(child);
  below.remove();
}

function newIndent() {
  const quote = document.createElement('blockquote');
  quote.setAttribute('style', 'margin:0;margin-inline-start:40px;border:none;padding:0;');
  return quote;
}

/** Moves the selected lines one level out; from the first level, items leave their list. */
export function outdentLines() {
  keepingCaret(() => {
    for (const line of selectedLines()) {
      if (line.matches('blockquote')) asPlainLine(line);
      else if (isNested(line) || line.parentElement?.matches('blockquote')) moveOut(line);
      else if (line.matches('li')) takeOut(line);
    }
  });
}

/** A list without words goes the way of the page. */
export function directLists() {
  for (const list of content.querySelectorAll('ul:not([dir]), ol:not([dir])'))
    if (/\p{L}/u.test(list.textContent)) list.setAttribute('dir', 'auto');
}

/** Whether the caret stands at the start of an item. */
export function isAtItemStart(): boolean {
  const item = aroundCaret('li');
  const at = caret();
  if (!item || !at || !document.getSelection()?.isCollapsed) return false;
  return isStartOf(item, at.focus, at.focusOffset);
}

/** The item becomes a plain line; those below it stay a list. */
export function takeOut(item: Element): Element {
  item.querySelector(':scope > .x-todo-box')?.remove();
  const line = asPlainLine(item);
  moveOut(line);
  return line;
}

function asPlainLine(element: Element) {
  const line = newLine();
  if (element.hasChildNodes()) line.replaceChildren(...element.childNodes);
  element.replaceWith(line);
  return line;
}

/** Takes an element out of what holds it, which then ends above it and goes on below it. */
function moveOut(element: Element) {
  const box = element.parentElement;
  if (!box || box === content) return;
  const below = box.cloneNode(false);
  while (element.nextSibling) below.appendChild(element.nextSibling);
  box.after(element);
  if (!isBlank(below)) element.after(below);
  if (isBlank(box)) box.remove();
}

/** Takes a line away, and what held nothing else. */
export function removeLine(line: Element) {
  const box = line.parentElement;
  line.remove();
  if (box && box !== content && isBlank(box)) removeLine(box);
}

const isBlank = (box: Node) =>
  Array.from(box.childNodes).every((node) => node instanceof Text && !node.data.trim());

function putIntoList(line: Element, kind: ListKind) {
  const item = document.createElement('li');
  item.append(...line.childNodes);
  const above = elementBeside(line, 'above');
  const below = elementBeside(line, 'below');
  const list = above?.matches(SELECTORS[kind]) ? above : newList(kind);
  if (list === above) line.remove();
  else line.replaceWith(list);
  list.append(item);
  if (!below?.matches(SELECTORS[kind])) return;
  list.append(...below.childNodes);
  below.remove();
}

function changeKind(list: Element, kind: ListKind) {
  const next = newList(kind);
  for (const box of list.querySelectorAll(':scope > li > .x-todo-box')) box.remove();
  next.append(...list.childNodes);
  list.replaceWith(next);
}

function newList(kind: ListKind) {
  const list = document.createElement(kind === 'ul' ? 'ul' : 'ol');
  if (kind === 'todo') list.className = 'x-todo';
  return list;
}

const isNested = (line: Element) => line.matches('li') && isList(line.parentElement?.parentElement);
const isList = (element: Element | null | undefined) => element?.matches('ul, ol') ?? false;

function selectedLines(): Element[] {
  const words = caret() && selectedRange();
  if (words) putWordsIntoLines(words);
  const range = selectedRange();
  if (!words || !range) return [];
  // Other editors put lists into items; here they stand between them.
  for (const list of Array.from(content.querySelectorAll('li > ul, li > ol')).toReversed())
    // What browsers leave behind within a line would part it.
    if (!list.firstElementChild) list.remove();
    else if (list.parentNode && range.intersectsNode(list.parentNode)) moveOut(list);
  return linesIn(content, range);
}

/** Words beside lines, a list or photos are a line, too. */
function putWordsIntoLines(range: Range) {
  const words = [content, ...boxesIn(content)]
    .flatMap((box) => Array.from(box.childNodes))
    .filter((node) => range.intersectsNode(node) && !(node instanceof Text && !node.data.trim()));
  keepingCaret(() => words.forEach(putIntoLine));
}

const boxesIn = (box: Element): Element[] =>
  Array.from(box.children)
    .filter(holdsLines)
    .flatMap((inner) => [inner, ...boxesIn(inner)]);

/** Indented lines stand together in one quote. */
function linesIn(box: Element, range: Range): Element[] {
  const isSelected = (element: Element) => range.intersectsNode(element);
  return Array.from(box.children)
    .filter((block) => isSelected(block) && !block.matches(NOT_LINES))
    .flatMap((block) => {
      if (isList(block)) return Array.from(block.querySelectorAll('li')).filter(isSelected);
      return holdsLines(block) ? linesIn(block, range) : block;
    });
}

const holdsLines = (block: Element) => !block.matches(NOT_LINES) && !isList(block) && hasBlocks(block);
