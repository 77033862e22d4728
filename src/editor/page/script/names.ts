import { content, options } from './page';

/** To screen readers, a box is called what is written beside it, and a picture what it is. */
export function nameParts() {
  for (const box of content.querySelectorAll('.x-todo-box > input'))
    name(box, box.closest('li')?.textContent.trim());
  for (const image of content.querySelectorAll('img'))
    name(image, image.dataset.drawing ? options.drawingName : options.photoName);
}

function name(part: Element, words = '') {
  if (part.ariaLabel !== words) part.ariaLabel = words;
}

/** What is stored has none. */
export const withoutNames = (html: string) =>
  html.replaceAll(/(<(?:input|img)\b[^>]*?) aria-label="[^"]*"/g, '$1');
