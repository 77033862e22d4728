import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { NoteGroupRow } from '@/data/db/types';
import { entries } from '@/data/entries/entries';
import { entriesState } from '@/data/entries/entriesState';
import { UiProviders } from '@/ui/UiProviders';
import EditNotebookModal from './EditNotebookModal';
import { newFolderDraft } from './newFolderDraft';

const editor = (notebook: NoteGroupRow, isOpen = true) => (
  <UiProviders>
    <EditNotebookModal
      notebook={notebook}
      isEditModalVisible={isOpen}
      toggleEditNotebookModal={vi.fn()}
      colorThemeState={{ colorTheme: 'light' }}
    />
  </UiProviders>
);

it('asks for a name when it is saved, and not at once the next time', () => {
  const draft = newFolderDraft();
  const { rerender } = render(editor(draft));
  fireEvent.click(screen.getByTestId('folder-save'));
  screen.getByText('Give the folder a name');
  rerender(editor(draft, false));
  rerender(editor(draft));
  expect(screen.queryByText('Give the folder a name')).toBeNull();
});

it('keeps what is typed, and what another device changes meanwhile', async () => {
  const write = vi.spyOn(entries, 'updateNoteGroup').mockResolvedValue();
  const folder = { ...newFolderDraft(), id: 4, name: 'Trips', description: 'Near', group_order: 2 };
  const { rerender } = render(editor(folder));
  fireEvent.change(screen.getByTestId('folder-name'), { target: { value: 'Journeys' } });

  const pulled = { ...folder, description: 'Far', group_order: 0 };
  act(() => entriesState.set((state) => ({ ...state, noteGroups: [pulled] })));
  rerender(editor(pulled));
  fireEvent.click(screen.getByTestId('folder-save'));
  await vi.waitFor(() => expect(write).toHaveBeenCalled());
  expect(write.mock.calls[0]?.[0]).toMatchObject({ name: 'Journeys', description: 'Far', groupOrder: 0 });
});
