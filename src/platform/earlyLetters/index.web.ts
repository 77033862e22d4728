import type { EarlyLetters } from './types';

/** A text that hasn't opened by then won't. */
const LONGEST_WAIT_MS = 15_000;

let field: HTMLTextAreaElement | null = null;
let isComposing = false;
let timer: ReturnType<typeof setTimeout> | undefined;

export const earlyLetters: EarlyLetters = {
  listen() {
    field ??= addField();
    field.focus({ preventScroll: true });
    clearTimeout(timer);
    timer = setTimeout(drop, LONGEST_WAIT_MS);
  },

  async handOver(write) {
    clearTimeout(timer);
    while (field && hasLetters(field)) {
      if (isComposing) await endOfWord(field);
      const letters = field.value;
      field.value = '';
      await write(letters);
      // Keys that wait for a busy page are lost if the focus moves before they are heard.
      await nextTask();
    }
    drop();
  },
};

/** Nobody sees it, yet it takes letters of every kind, composed ones too. */
function addField() {
  const element = document.createElement('textarea');
  element.dataset.testid = 'early-letters';
  element.style.cssText =
    'position: fixed; top: 0; width: 1px; height: 1px; padding: 0; border: 0; outline: 0; opacity: 0; font-size: 16px; pointer-events: none;';
  element.addEventListener('compositionstart', () => {
    isComposing = true;
  });
  element.addEventListener('compositionend', () => {
    isComposing = false;
  });
  // A tap on the page that is still empty takes the focus away, and gives it to nobody.
  element.addEventListener('blur', ({ relatedTarget }) => {
    if (!relatedTarget) setTimeout(() => field?.focus({ preventScroll: true }));
  });
  return document.body.appendChild(element);
}

function drop() {
  clearTimeout(timer);
  isComposing = false;
  const element = field;
  field = null;
  element?.remove();
}

const hasLetters = ({ value }: HTMLTextAreaElement) => isComposing || value !== '';

const nextTask = () => new Promise((resolve) => setTimeout(resolve));

const endOfWord = (element: HTMLTextAreaElement) =>
  new Promise((resolve) => {
    element.addEventListener('compositionend', resolve, { once: true });
  });
