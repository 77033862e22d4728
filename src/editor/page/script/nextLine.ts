import { isBlock } from './lines';
import { content } from './page';

/** Three clicks and Shift+Down select up to the start of the next line: it isn't meant. */
export function leaveNextLineOut() {
  const selection = document.getSelection();
  if (!selection?.rangeCount || selection.isCollapsed) return;
  const { anchorNode, anchorOffset, focusNode, focusOffset } = selection;
  const { startContainer, startOffset, endContainer, endOffset } = selection.getRangeAt(0);
  if (!anchorNode || !focusNode || !content.contains(endContainer)) return;
  if (!beginsLine(endContainer, endOffset)) return;

  selection.setBaseAndExtent(startContainer, startOffset, endContainer, endOffset);
  selection.modify('extend', 'backward', 'character');
  const { focusNode: end, focusOffset: offset } = selection;
  // A line's end alone was chosen on purpose.
  if (selection.isCollapsed || !end)
    selection.setBaseAndExtent(anchorNode, anchorOffset, focusNode, focusOffset);
  else if (anchorNode === endContainer && anchorOffset === endOffset)
    selection.setBaseAndExtent(end, offset, startContainer, startOffset);
}

function beginsLine(node: Node, offset: number): boolean {
  if (node instanceof Text && offset > 0) return false;
  const before = node.childNodes[offset - 1];
  if (before) return before.nodeName === 'BR' || isBlock(before);
  return isBlock(node) || node.nodeName === 'LI' || node === content || beginsLine(...placeOf(node));
}

const placeOf = (node: Node): [Node, number] => [
  node.parentNode ?? content,
  Array.from(node.parentNode?.childNodes ?? []).indexOf(node as ChildNode),
];
