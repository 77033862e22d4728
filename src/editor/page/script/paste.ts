import { escapeHtml } from '@/data/body/escapeHtml';
import { harmlessHtml } from '@/data/body/harmlessHtml';
import { edit } from './history';
import { FROM_TITLE, OWN, OWN_TYPE } from './copy';
import { isDragging } from './drag';
import { edgeLine } from './insertLines';
import { removeLine } from './lists';
import { trimNextLine, trimPlainNextLine } from './selection';
import { content, options, post } from './page';
import { hasBlocks, isBlock, isEmpty } from './lines';
import { insertNodes } from './insertion';
import { tidy } from './text';
import { clearPage, skipEmptyTitle } from './titleLine';
import { buildWordLists } from './wordLists';

/** What an entry keeps of another page's look: the rest would be unreadable on its paper. */
const KEPT_STYLES = [
  'font-weight',
  'font-style',
  'text-decoration',
  'text-decoration-line',
  'vertical-align',
];

export function listenToPasting() {
  content.addEventListener('paste', (event) => {
    event.preventDefault();
    if (event.clipboardData) insertCopied(event.clipboardData);
  });
  // A file dropped beside the text would take the page's place.
  for (const type of ['dragover', 'drop'] as const)
    document.addEventListener(type, (event) => {
      if (event.dataTransfer?.types.includes('Files')) event.preventDefault();
    });
  content.addEventListener('drop', (event) => {
    // Text moved within the page is its own.
    if (isDragging() || !event.dataTransfer) return;
    event.preventDefault();
    const range = document.caretRangeFromPoint(event.clientX, event.clientY);
    if (!range) return;
    document
      .getSelection()
      ?.setBaseAndExtent(range.startContainer, range.startOffset, range.startContainer, range.startOffset);
    insertCopied(event.dataTransfer);
  });
}

function insertCopied(data: DataTransfer) {
  const html = data.getData('text/html');
  const text = data.getData('text/plain');
  const copied = options.pasteAsPlainText ? null : copiedNodes(html, data.types.includes(OWN_TYPE));
  const nodes = copied ?? (/[\r\n]/.test(text) ? linesOf(text) : null);
  edit(() => {
    skipEmptyTitle();
    if (data.getData(OWN_TYPE) === FROM_TITLE && isEmpty(content)) clearPage('title');
    const next = nodes && nextLineIn(nodes);
    if (!next) trimNextLine();
    else if (trimPlainNextLine()) removeLine(next);
    if (nodes) insertNodes(nodes);
    else if (text) document.execCommand('insertText', false, text);
    tidy();
  });
  if (options.pasteListener) post('CONTENT_PASTED', { html, text });
}

/** The start of the next line, up to which lines were copied. */
function nextLineIn({ firstElementChild: first, lastElementChild: last }: DocumentFragment): Element | null {
  const next = last && isBlock(last) ? edgeLine(last, 'last') : null;
  return next?.hasChildNodes() || next === first ? null : next;
}

/** Of a foreign picture nothing stays: then the words that came with it do. */
function copiedNodes(html: string, isOwn: boolean): DocumentFragment | null {
  const template = document.createElement('template');
  const copied = /<!--StartFragment-->(.*)<!--EndFragment-->/s.exec(html)?.[1] ?? html;
  template.innerHTML = harmlessHtml(copied.replaceAll(/<!\[[^>]*>/g, ''));
  const nodes = template.content;
  if (!isOwn) dropForeignLook(nodes);
  unwrapLines(nodes);
  return (isOwn && nodes.querySelector(':not(br)')) || !isEmpty(nodes) ? nodes : null;
}

function dropForeignLook(nodes: DocumentFragment) {
  buildWordLists(nodes);
  keepSpaces(nodes);
  for (const element of nodes.querySelectorAll<HTMLElement>('*')) {
    if (element.matches('img:not([data-filename])')) element.remove();
    if (element.closest(OWN)) continue;
    const kept = KEPT_STYLES.map((name) => [name, element.style.getPropertyValue(name)]).filter(
      ([, value]) => value,
    );
    element.removeAttribute('class');
    element.removeAttribute('style');
    // Documents have a paragraph in each item, and spans that only brought a look.
    const isNothing =
      element.matches('li > p:only-child') || (element.matches('span') && !element.attributes.length);
    if (isNothing && !kept.length) element.replaceWith(...element.childNodes);
    if (!kept.length) continue;
    const words = element.matches('div, p, li') && !hasBlocks(element) ? wrapWords(element) : element;
    for (const [name = '', value = ''] of kept) words.style.setProperty(name, value);
  }
}

/** Words keep their look when they go on in another line. */
function wrapWords(line: Element) {
  const words = document.createElement('span');
  words.append(...line.childNodes);
  line.append(words);
  return words;
}

/** Code and messages show their spaces and lines by a style that doesn't stay. */
function keepSpaces(nodes: DocumentFragment) {
  const texts = document.createTreeWalker(nodes, NodeFilter.SHOW_TEXT);
  const shown: Node[] = [];
  while (texts.nextNode()) {
    const { parentElement } = texts.currentNode;
    const styled = parentElement?.closest<HTMLElement>('pre, [style*="white-space"]');
    if (styled?.style.whiteSpace.startsWith('pre') && !styled.closest('pre')) shown.push(texts.currentNode);
  }
  for (const text of shown) {
    const lines = (text.nodeValue ?? '').split('\n').map(withSpaces);
    text.parentNode?.replaceChild(fragmentOf(lines), text);
  }
}

function fragmentOf(lines: string[]): DocumentFragment {
  const nodes = document.createDocumentFragment();
  nodes.append(...lines.flatMap((line, at) => (at > 0 ? [document.createElement('br'), line] : [line])));
  return nodes;
}

/** Of several spaces in a row a page shows only one, and none that begins a line. */
const withSpaces = (line: string) => line.replaceAll('\t', '    ').replaceAll(/^ | (?= )/g, '\u00A0');

/** Boxes around lines would make a single line of them all, even the title. */
function unwrapLines(nodes: DocumentFragment) {
  for (const box of nodes.querySelectorAll('div, span, b, font, center, section, article, main'))
    if (!box.closest(OWN) && Array.from(box.childNodes).some(isBlock)) box.replaceWith(...box.childNodes);
  if (!Array.from(nodes.childNodes).some(isBlock)) return;
  let line: Element | null = null;
  for (const node of Array.from(nodes.childNodes)) {
    const isBreak = node.nodeName === 'BR';
    if (isBlock(node)) {
      line = null;
      continue;
    }
    // Between lines there is only what keeps the markup readable.
    if (!line && !isBreak && !node.textContent?.trim()) {
      node.remove();
      continue;
    }
    if (!line) {
      line = document.createElement('div');
      node.before(line);
    }
    line.append(node);
    if (isBreak) line = null;
  }
}

function linesOf(text: string): DocumentFragment {
  const template = document.createElement('template');
  template.innerHTML = text
    .split(/\r\n|\r|\n/)
    .map((line) => `<div>${escapeHtml(withSpaces(line)) || '<br>'}</div>`)
    .join('');
  return template.content;
}
