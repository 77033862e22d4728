type ScrubResult = { removed: boolean; caret: { node: Node; offset: number } | null };

const MARK = '\uFFFC';

/** Some keyboards leave marks beside pictures. The caret stays where the user sees it. */
export function scrubObjectReplacementChars(
  root: Node,
  caretNode: Node | null,
  caretOffset: number,
): ScrubResult {
  const result: ScrubResult = { removed: false, caret: null };
  const visit = (node: Node) => {
    const text = node.nodeType === 3 ? (node.nodeValue ?? '') : '';
    if (text.includes(MARK)) {
      if (node === caretNode) {
        const offset = stripObjectReplacementText(text.slice(0, caretOffset)).length;
        result.caret = { node, offset };
      }
      node.nodeValue = stripObjectReplacementText(text);
      result.removed = true;
    }
    node.childNodes.forEach(visit);
  };
  visit(root);
  return result;
}

const stripObjectReplacementText = <Text extends string | null | undefined>(text: Text): Text | string =>
  text ? text.replaceAll(MARK, '') : text;
