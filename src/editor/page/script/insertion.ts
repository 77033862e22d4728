import { harmlessHtml } from '@/data/body/harmlessHtml';
import { aroundCaret, collapseTo } from './caret';
import { deleteSelected } from './deletion';
import { insertLines } from './insertLines';
import { isBlock, isEmpty } from './lines';
import { trimNextLine } from './selection';
import { seal, SEALED } from './text';

/** Puts HTML where the caret is. */
export function insertAtCaret(html: string) {
  const template = document.createElement('template');
  template.innerHTML = harmlessHtml(html);
  const nodes = template.content;
  const last = nodes.lastChild;
  if (!last || (!nodes.textContent && !nodes.querySelector(':not(span)'))) return;
  if (Array.from(nodes.childNodes).some(isBlock)) return insertNodes(nodes);

  trimNextLine();
  deleteSelected();
  // Browsers would write their own styles into a photo.
  document.getSelection()?.getRangeAt(0).insertNode(nodes);
  // A break shows only when something follows it.
  if (last.nodeName === 'BR' && !last.nextSibling) last.parentNode?.append(document.createElement('br'));
  const parent = last.parentNode;
  if (parent) collapseTo(parent, Array.from(parent.childNodes).indexOf(last) + 1);
}

/** Puts them in the place of what is selected. */
export function insertNodes(nodes: DocumentFragment) {
  seal(nodes);
  deleteSelected();
  const blocks = Array.from(nodes.children).filter(isBlock);
  if (blocks.length < nodes.childNodes.length || aroundCaret('table')) return insertMarkup(nodes);
  const list = blocks.every(isPlainLine) && aroundCaret('li')?.parentElement;
  insertLines(list ? [asItems(blocks, list)] : blocks);
}

function insertMarkup(nodes: DocumentFragment) {
  // A cell has no room for a table, but for what stands in it.
  if (aroundCaret('table'))
    for (const table of nodes.querySelectorAll('table')) {
      const cells = Array.from(table.querySelectorAll('td, th')).filter((cell) => cell.hasChildNodes());
      table.replaceWith(...(cells.length > 1 ? cells.map(asLine) : (cells[0]?.childNodes ?? [])));
    }
  if (!Array.from(nodes.childNodes).some(isBlock)) keepOuterSpaces(nodes);
  const markup = document.createElement('div');
  markup.append(nodes);
  document.execCommand('insertHTML', false, markup.innerHTML);
}

/** Browsers show no space that begins or ends a line, and drop some beside words of another format. */
function keepOuterSpaces(nodes: DocumentFragment) {
  const texts = document.createTreeWalker(nodes, NodeFilter.SHOW_TEXT);
  const first = texts.nextNode();
  let last = first;
  while (texts.nextNode()) last = texts.currentNode;
  if (first) first.nodeValue = (first.nodeValue ?? '').replace(/^ /, '\u00A0');
  if (last) last.nodeValue = (last.nodeValue ?? '').replace(/ $/, '\u00A0');
}

function asLine(cell: Element) {
  const line = document.createElement('div');
  line.append(...cell.childNodes);
  return line;
}

const isPlainLine = (line: Element) => line.matches('div, p') && !line.matches(SEALED);

/** In a list every line is an item. */
function asItems(lines: Element[], list: Element): Element {
  const items = list.cloneNode(false) as Element;
  for (const line of lines.filter((one) => !isEmpty(one))) {
    const item = document.createElement('li');
    item.append(...line.childNodes);
    items.append(item);
  }
  return items;
}
