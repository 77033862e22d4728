import { LINE_EDGE, type Span } from './gaps';

/** What must not be cut through: lines of text, and what breaks nowhere by its style. */
export function solidSpans(root: Element): Span[] {
  const page = root.ownerDocument;
  const { top: start } = root.getBoundingClientRect();
  const spans: Span[] = [];
  const texts = page.createTreeWalker(root, NodeFilter.SHOW_TEXT);
  const range = page.createRange();
  while (texts.nextNode()) {
    range.selectNodeContents(texts.currentNode);
    for (const { top, bottom, height } of range.getClientRects()) {
      const edge = height * LINE_EDGE;
      spans.push({ top: top - start + edge, bottom: bottom - start - edge });
    }
  }
  for (const element of root.querySelectorAll('*')) {
    if (page.defaultView?.getComputedStyle(element).breakInside !== 'avoid') continue;
    const { top, bottom } = element.getBoundingClientRect();
    spans.push({ top: top - start, bottom: bottom - start });
  }
  return spans;
}
