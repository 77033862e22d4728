import type { Action, TextFormat } from '../protocol';
import { aroundCaret, caret } from './caret';
import { content, options } from './page';
import { indentItems, outdentItems, toggleList } from './lists';
import { insertBlock } from './text';

const run = (command: string, value?: string) => document.execCommand(command, false, value);

/** What the browser does by itself, and tells whether it holds. */
const COMMANDS = {
  setBold: 'bold',
  setItalic: 'italic',
  setUnderline: 'underline',
  setStrikethrough: 'strikeThrough',
  setSubscript: 'subscript',
  setSuperscript: 'superscript',
  alignLeft: 'justifyLeft',
  alignCenter: 'justifyCenter',
  alignRight: 'justifyRight',
  alignFull: 'justifyFull',
} as const;

/** Lines turn into these blocks, and back. */
const BLOCKS = {
  heading1: 'h1',
  heading2: 'h2',
  heading3: 'h3',
  heading4: 'h4',
  heading5: 'h5',
  heading6: 'h6',
  code: 'pre',
  blockquote: 'blockquote',
} as const;

const isIn = <Table extends object>(table: Table, action: PropertyKey): action is keyof Table =>
  action in table;

export function applyFormat(action: Action, data?: unknown) {
  if (isIn(COMMANDS, action)) return isInTitle() ? undefined : run(COMMANDS[action]);
  if (isIn(BLOCKS, action)) return run('formatBlock', aroundCaret(BLOCKS[action]) ? 'div' : BLOCKS[action]);
  switch (action) {
    case 'setParagraph':
      return run('formatBlock', 'p');
    case 'removeFormat':
      return run('removeFormat');
    case 'line':
    case 'setHR':
      return insertBlock('<hr>');
    case 'indent':
      return aroundCaret('li') ? indentItems() : indent();
    case 'outdent':
      return aroundCaret('li') ? outdentItems() : run('outdent');
    case 'insertLink':
      return link(typeof data === 'string' ? data : '');
    case 'insertBulletsList':
      return toggleList('ul');
    case 'insertOrderedList':
      return toggleList('ol');
    case 'checkboxList':
      return toggleList('todo');
  }
}

type Choice = { format: Partial<TextFormat>; node: Node; offset: number };

/** What the next letter will look like: the text doesn't show it yet. */
let choice: Choice | undefined;

export function formatText(format: Partial<TextFormat>) {
  if (isInTitle()) return;
  const { size, face, color } = format;
  if (size) run('fontSize', String(size));
  if (face) run('fontName', face);
  if (color) run('foreColor', color);
  const at = caret();
  if (at && document.getSelection()?.isCollapsed)
    choice = { format: { ...chosenFormat(), ...format }, node: at.focus, offset: at.focusOffset };
}

/** Browsers forget the choice when the page loses the focus. */
export function chooseAgain() {
  const format = chosenFormat();
  if (format) formatText(format);
}

function chosenFormat() {
  const at = caret();
  return at?.focus === choice?.node && at?.focusOffset === choice?.offset ? choice?.format : undefined;
}

/** The title is kept as mere words, and looks like a title whatever is chosen. */
function isInTitle() {
  const title = options.firstLineTitle && content.firstElementChild;
  const at = caret();
  return Boolean(
    title && at && title.contains(at.anchor) && title.contains(at.focus) && !title.matches('ul, ol'),
  );
}

/** The formats that hold at the caret. */
export function formatsAtCaret(): Action[] {
  const commands = isInTitle()
    ? []
    : Object.entries(COMMANDS).filter(([, command]) => document.queryCommandState(command));
  const blocks = Object.entries(BLOCKS).filter(([, name]) => aroundCaret(name));
  const list = aroundCaret('ul, ol');
  return [
    ...[...commands, ...blocks].map(([action]) => action as Action),
    ...(aroundCaret('p') ? (['setParagraph'] as const) : []),
    ...(aroundCaret('a') ? (['insertLink'] as const) : []),
    ...(list ? [listAction(list)] : []),
  ];
}

export function textFormatAtCaret(): TextFormat {
  const valueOf = (name: string) => aroundCaret(`font[${name}]`)?.getAttribute(name) ?? null;
  const size = valueOf('size');
  return {
    size: size === null ? null : Number(size),
    face: valueOf('face'),
    color: valueOf('color'),
    ...chosenFormat(),
  };
}

function listAction(list: Element): Action {
  if (list.matches('ul')) return 'insertBulletsList';
  return list.matches('.x-todo') ? 'checkboxList' : 'insertOrderedList';
}

/** Browsers indent towards the right in every script. */
function indent() {
  run('indent');
  for (const quote of content.querySelectorAll<HTMLElement>('blockquote[style*="0 40px"]'))
    quote.setAttribute('style', 'margin:0;margin-inline-start:40px;border:none;padding:0;');
}

/** Without an address, the selected words are one, or a link ends. */
function link(address: string) {
  const words = document.getSelection()?.toString().trim() ?? '';
  const url = linkTo(address || words);
  if (!address && aroundCaret('a')) run('unlink');
  else if (url && words) run('createLink', url);
  else if (url) {
    const anchor = document.createElement('a');
    anchor.href = url;
    anchor.textContent = address;
    run('insertHTML', `${anchor.outerHTML}&nbsp;`);
  }
}

function linkTo(text: string) {
  if (/^(?:https?:\/\/|mailto:|tel:)\S+$/i.test(text)) return text;
  if (/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text)) return `mailto:${text}`;
  return /^[^\s/:]+\.[^\s/:]{2,}(?:[/:]\S*)?$/.test(text) ? `https://${text}` : '';
}
