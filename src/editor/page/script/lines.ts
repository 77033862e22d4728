import { caret, collapseTo, keepingCaret } from './caret';
import { content, options } from './page';

export const BLOCKS =
  'address, article, aside, blockquote, center, details, dl, div, figure, footer, h1, h2, h3, h4, h5, h6, header, hr, ' +
  'main, nav, ol, p, pre, section, table, ul';
/** Where no line begins, and none is written on. */
export const NOT_LINES = '[contenteditable="false"], hr, table';
const NOT_WORDS = 'img, hr, li, table, audio, input';

/** Whether a line or the whole text shows nothing. */
export const isEmpty = (node: Element | DocumentFragment | null) =>
  !node?.textContent?.trim() &&
  !node?.querySelector(NOT_WORDS) &&
  !(node instanceof Element && node.matches(NOT_WORDS));

/** Whether the element shows nothing before the place. */
export function isStartOf(element: Element, node: Node, offset: number): boolean {
  const before = document.createRange();
  before.setStart(element, 0);
  before.setEnd(node, offset);
  return showsNothing(before);
}

export const showsNothing = (range: Range) =>
  !range.toString() && !range.cloneContents().querySelector('img');

/** A break behind words shows nothing. Browsers leave some where they cut or join lines. */
export function dropUnseenBreak(line: Element | null) {
  const last = line?.lastChild;
  if (last?.nodeName === 'BR' && /[^\n]$/.test(last.previousSibling?.textContent ?? '')) last.remove();
}

export function newLine() {
  const line = document.createElement(options.defaultParagraphSeparator ?? 'div');
  line.append(document.createElement('br'));
  return line;
}

/** The child of the content that holds the node. */
export function lineOf(node: Node | undefined): Element | null {
  const child = childOf(node);
  return child instanceof Element ? child : null;
}

/** What stands right above or below an element, unless that is words without a line. */
export function elementBeside(element: Element, side: 'above' | 'below'): Element | null {
  let beside: Node | null = element;
  do beside = side === 'above' ? beside.previousSibling : beside.nextSibling;
  while (beside instanceof Text && !beside.data.trim());
  return beside instanceof Element ? beside : null;
}

/** Browsers type outside any line once everything was deleted, and older entries part their lines by breaks alone. */
export function putCaretIntoLine() {
  const at = caret();
  const node = at && (childOf(at.focus) ?? content.childNodes[at.focusOffset] ?? content.lastChild);
  if (node) return keepingCaret(() => putIntoLine(node));
  if (content.hasChildNodes()) return;
  content.append(newLine());
  collapseTo(content, 0);
}

/** The line of the caret; a new one where it stands between others. */
export function lineAtCaret(): Element {
  putCaretIntoLine();
  const at = caret();
  const line = lineOf(at?.focus);
  if (line) return line;
  const between = newLine();
  content.insertBefore(between, content.childNodes[at?.focusOffset ?? 0] ?? null);
  collapseTo(between, 0);
  return between;
}

/** Words that stand between lines get one of their own, up to the next break. */
export function putIntoLine(node: Node) {
  const box = node.parentElement;
  if (!box || !isLoose(node) || !(box === content || hasBlocks(box))) return;
  const words = [node];
  for (let before = node.previousSibling; isWord(before); before = before.previousSibling)
    words.unshift(before);
  for (let last = node; isWord(last) && last.nextSibling && isLoose(last.nextSibling);) {
    last = last.nextSibling;
    words.push(last);
  }
  const line = newLine();
  box.insertBefore(line, words[0] ?? node);
  line.replaceChildren(...words);
}

const isWord = (node: Node | null): node is Node => node !== null && isLoose(node) && node.nodeName !== 'BR';
export const isBlock = (node: Node) => node instanceof Element && node.matches(BLOCKS);
export const hasBlocks = (box: Element) => Array.from(box.children).some(isBlock);
export const isLine = (node: Node) => node.nodeName === 'LI' || isBlock(node);
const isLoose = (node: Node) => !isBlock(node);

function childOf(node: Node | undefined) {
  let child = node;
  while (child && child.parentNode !== content) child = child.parentNode ?? undefined;
  return child;
}
