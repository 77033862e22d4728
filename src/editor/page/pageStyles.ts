import { getContentCSS } from './contentStyles';
import type { EditorStyle } from './protocol';

export const CONTENT_ID = 'content';
const CONTENT = `#${CONTENT_ID}`;

/** The page's own look; colours and texts of the host come from `hostStyles`. */
export const PAGE_STYLES = `
html, body { margin: 0; padding: 0; background: var(--background); color: var(--text); -webkit-text-size-adjust: 100%; }
body { font-family: Arial, sans-serif; -webkit-tap-highlight-color: transparent; overflow: hidden; }
${getContentCSS(CONTENT)}
${CONTENT} { position: relative; box-sizing: border-box; min-height: 100vh; outline: none; caret-color: var(--caret); white-space: pre-wrap; -webkit-user-select: text; user-select: text; }
${CONTENT}.in-container { min-height: 0; }
${CONTENT}:empty::before, ${CONTENT}.is-blank::before { content: attr(data-placeholder); position: absolute; inset-inline: 0; color: var(--placeholder); pointer-events: none; }
`;

/** What the host chooses, at the start and while the page is open. */
export const hostStyles = (style: EditorStyle): string => `
${style.initialCSSText ?? ''}
:root { --background: ${style.backgroundColor ?? 'transparent'}; --text: ${style.color ?? '#000000'}; --placeholder: ${style.placeholderColor ?? '#8A8A8A'}; --caret: ${style.caretColor ?? 'auto'}; }
${CONTENT} { ${style.contentCSSText ?? ''} }
${style.cssText ?? ''}`;
