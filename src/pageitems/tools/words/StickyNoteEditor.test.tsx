import { act, render } from '@testing-library/react';
import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { newStickyNoteContent, type StickyNoteContent } from '@/data/items/words/stickyNote';
import type { AppTextInput } from '@/ui/inputs/AppTextInput';
import { UiProviders } from '@/ui/UiProviders';
import { StickyNoteEditor } from './StickyNoteEditor';

type Field = Parameters<typeof AppTextInput>[0];
const fields = new Map<string | undefined, Field>();
vi.mock('@/ui/inputs/AppTextInput', () => ({
  AppTextInput(field: Field) {
    fields.set(field.testID, field);
    return null;
  },
}));

it('keeps what was typed in a checklist right before Enter, even if a phone reports both at once', () => {
  let note: StickyNoteContent = { ...newStickyNoteContent(), checklist: [{ text: '', done: false }] };
  function Note() {
    const [content, setContent] = useState(note);
    note = content;
    return <StickyNoteEditor note={content} onChange={setContent} />;
  }
  render(
    <UiProviders colorTheme="light" locale="en" startScreen="journals">
      <Note />
    </UiProviders>,
  );
  const row = fields.get('sticky-note-row-0');
  act(() => {
    row?.onChangeText?.('Milk');
    row?.onSubmitEditing?.(undefined as never);
  });
  expect(note.checklist?.map(({ text }) => text)).toEqual(['Milk', '']);
});
