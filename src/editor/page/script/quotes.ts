import { aroundCaret, caret, collapseTo } from './caret';
import { dropUnseenBreak, isEmpty, newLine } from './lines';

/** The quote or code whose last line is empty and holds the caret: one more line ends it. */
export function quoteEndingAtCaret(): Element | null {
  const quote = aroundCaret('blockquote, pre');
  if (!quote || isEmpty(quote)) return quote;
  const [last, before] = [quote.lastChild, quote.lastChild?.previousSibling];
  const isAtEnd = caret()?.focus === quote || caret()?.focus === last;
  return isAtEnd && last?.nodeName === 'BR' && before?.nodeName === 'BR' ? quote : null;
}

export function endQuote(quote: Element) {
  const line = newLine();
  quote.after(line);
  if (isEmpty(quote)) quote.remove();
  else {
    quote.lastChild?.remove();
    dropUnseenBreak(quote);
  }
  collapseTo(line, 0);
}
