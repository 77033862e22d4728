import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { entries } from '@/data/entries/entries';
import { entriesState } from '@/data/entries/entriesState';
import { UiProviders } from '@/ui/UiProviders';
import EditNotebookModal from './EditNotebookModal';
import { newFolderDraft } from './newFolderDraft';

it('keeps what is typed, and what another device changes meanwhile', async () => {
  const write = vi.spyOn(entries, 'updateNoteGroup').mockResolvedValue();
  const folder = { ...newFolderDraft(), id: 4, name: 'Trips', description: 'Near', group_order: 2 };
  const editor = (notebook: typeof folder) => (
    <UiProviders>
      <EditNotebookModal
        notebook={notebook}
        isEditModalVisible
        toggleEditNotebookModal={vi.fn()}
        colorThemeState={{ colorTheme: 'light' }}
      />
    </UiProviders>
  );
  const { rerender } = render(editor(folder));
  fireEvent.change(screen.getByTestId('folder-name'), { target: { value: 'Journeys' } });

  const pulled = { ...folder, description: 'Far', group_order: 0 };
  act(() => entriesState.set((state) => ({ ...state, noteGroups: [pulled] })));
  rerender(editor(pulled));
  fireEvent.click(screen.getByTestId('folder-save'));
  await vi.waitFor(() => expect(write).toHaveBeenCalled());
  expect(write.mock.calls[0]?.[0]).toMatchObject({ name: 'Journeys', description: 'Far', groupOrder: 0 });
});
