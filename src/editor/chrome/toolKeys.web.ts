import type { KeyboardEvent, RefObject } from 'react';
import type { EditorPage } from '@/editor/page/EditorPage';
import { earlyLetters } from '@/platform/earlyLetters';

const FIRST_TOOL = '[role="toolbar"] [tabindex="0"]';

/** From the text, the Tab key goes on to the tools: what else follows may vanish while one writes. */
export const tabToTools = {
  onKeyDown({ key, currentTarget }: KeyboardEvent) {
    if (key !== 'Tab') return;
    let tool: HTMLElement | null = null;
    for (let box: Element | null = currentTarget; box && !tool; box = box.parentElement)
      tool = box.querySelector<HTMLElement>(FIRST_TOOL);
    tool?.focus();
  },
};

/** A letter typed on a tool or an item goes into the text, where the caret is; Enter and Space press the tool. */
export const writeOnFromTools = (editor: RefObject<EditorPage | null>, onWrite?: () => void) => ({
  onKeyDown({ key, altKey, ctrlKey, metaKey }: KeyboardEvent) {
    const isLetter = Array.from(key).length === 1 && key !== ' ';
    if (!isLetter || altKey || ctrlKey || metaKey) return;
    editor.current?.focusContentEditor(earlyLetters.listen());
    onWrite?.();
  },
});
