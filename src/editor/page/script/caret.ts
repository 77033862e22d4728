import { content } from './page';

/** Both ends of the selection, in the direction in which it was made. */
export type Caret = { anchor: Node; anchorOffset: number; focus: Node; focusOffset: number };

let last: Caret | null = null;

/** The selection within the content; while the page has no focus, the one it had. */
export function caret(): Caret | null {
  const { anchorNode, anchorOffset, focusNode, focusOffset } = document.getSelection() ?? {};
  if (anchorNode && focusNode && content.contains(anchorNode) && content.contains(focusNode))
    last = {
      anchor: anchorNode,
      anchorOffset: anchorOffset ?? 0,
      focus: focusNode,
      focusOffset: focusOffset ?? 0,
    };
  else if (last && !(content.contains(last.anchor) && content.contains(last.focus))) last = null;
  return last;
}

export function placeCaret({ anchor, anchorOffset, focus, focusOffset }: Caret) {
  if (!content.contains(anchor) || !content.contains(focus)) return;
  document
    .getSelection()
    ?.setBaseAndExtent(anchor, within(anchor, anchorOffset), focus, within(focus, focusOffset));
}

export function collapseTo(node: Node, offset: number) {
  placeCaret({ anchor: node, anchorOffset: offset, focus: node, focusOffset: offset });
}

export function placeAtEnd() {
  let end: Node = content;
  while (end.lastChild && isEditable(end.lastChild)) end = end.lastChild;
  if (end.nodeName === 'BR' && end.parentNode)
    collapseTo(end.parentNode, end.parentNode.childNodes.length - 1);
  else collapseTo(end, lengthOf(end));
}

/** The caret stays at its letter while the lines around it are built anew. */
export function keepingCaret(change: () => void) {
  const at = caret();
  const anchorNow = at && spot(at.anchor, at.anchorOffset);
  const focusNow = at && spot(at.focus, at.focusOffset);
  change();
  if (!anchorNow || !focusNow) return;
  const [anchor, anchorOffset] = anchorNow();
  const [focus, focusOffset] = focusNow();
  placeCaret({ anchor, anchorOffset, focus, focusOffset });
}

/** A place between nodes is remembered by its neighbour. */
function spot(node: Node, offset: number): () => [Node, number] {
  const next = node.childNodes[offset];
  const neighbour = next ?? node.lastChild;
  return () => {
    const parent = neighbour?.parentNode;
    return parent
      ? [parent, Array.from(parent.childNodes).indexOf(neighbour) + (next ? 0 : 1)]
      : [node, offset];
  };
}

/** The element around the caret that the selector finds, within the content. */
export function aroundCaret(selector: string): Element | null {
  const node = caret()?.focus;
  const element = node instanceof Element ? node : node?.parentElement;
  const found = element?.closest(selector);
  return found && found !== content && content.contains(found) ? found : null;
}

const isEditable = (node: Node) =>
  node instanceof Text ||
  (node instanceof HTMLElement && node.contentEditable !== 'false' && node.nodeName !== 'IMG');

const lengthOf = (node: Node) => (node instanceof CharacterData ? node.length : node.childNodes.length);
const within = (node: Node, offset: number) => Math.min(offset, lengthOf(node));
