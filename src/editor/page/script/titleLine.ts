import { splitFirstLineTitle } from '../title/splitFirstLineTitle';
import { caret, collapseTo, keepingCaret, placeCaret, selectedRange } from './caret';
import { isEmpty, isStartOf, newLine, putIntoLine } from './lines';
import { content, options } from './page';

const titleLine = () => (options.firstLineTitle ? content.firstElementChild : null);

export const titleHolds = (node: Node) => titleLine()?.contains(node) ?? false;

/** An empty page, to be written on from its title on, or below that. */
export function clearPage(from: 'title' | 'text') {
  const line = newLine();
  if (from === 'title' || !options.firstLineTitle) content.replaceChildren(line);
  else content.replaceChildren(newLine(), line);
  collapseTo(line, 0);
}

/** Puts an empty title above a first line that can't be one, as opening the entry again would do. */
export function keepTitle() {
  const first = options.firstLineTitle && content.firstChild;
  // Browsers take the line from around a title of which they leave only what stands before a break.
  if (first) keepingCaret(() => putIntoLine(first));
  const title = titleLine();
  const isTitle = title?.hasChildNodes() && !splitFirstLineTitle(title.outerHTML).body;
  if (!title || isTitle) return;
  const line = newLine();
  content.prepend(line);
  // What was deleted from the title on is written anew from there.
  const at = caret();
  if (at && title.contains(at.focus) && isStartOf(title, at.focus, at.focusOffset)) collapseTo(line, 0);
}

export const isTitleAlone = () => titleLine() !== null && content.children.length === 1 && isEmpty(content);

/** A page without words has an empty title, and below it the line on which it is written. */
export function keepLineBelowTitle() {
  if (!isTitleAlone()) return;
  const line = newLine();
  content.append(line);
  if (caret()) collapseTo(line, 0);
}

/** What is written over all lines goes below an empty title. */
export function skipEmptyTitle() {
  const title = titleLine();
  const below = title?.nextElementSibling;
  const at = caret();
  const range = selectedRange();
  if (!below || !at || !range || range.collapsed || !isEmpty(title)) return;
  const { startContainer: start, startOffset } = range;
  const isInTitle = title.contains(start) || (start === content && startOffset === 0);
  if (!isInTitle || !range.intersectsNode(below)) return;
  // Two taps on the title select its end.
  if (isEmpty(range.cloneContents())) return collapseTo(title, 0);
  const isForwards = at.anchor === start && at.anchorOffset === startOffset;
  // Within photos nothing is selected.
  const [node, offset] = below.matches('[contenteditable="false"]') ? [content, 1] : [below, 0];
  placeCaret({
    ...at,
    ...(isForwards ? { anchor: node, anchorOffset: offset } : { focus: node, focusOffset: offset }),
  });
}

/** The empty line below the title at whose end the caret stands, while there is nothing else. */
export function lineAfterTitle(): Element | null {
  const title = titleLine();
  const below = title?.nextElementSibling;
  const at = caret();
  if (!below || below.nextSibling || !isEmpty(below) || !at || !title.contains(at.focus)) return null;
  const after = document.createRange();
  after.selectNodeContents(title);
  after.setStart(at.focus, at.focusOffset);
  return after.toString() ? null : below;
}
