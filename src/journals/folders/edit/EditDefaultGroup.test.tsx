import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { NoteGroupRow } from '@/data/db/types';
import { entries } from '@/data/entries/entries';
import { entriesState } from '@/data/entries/entriesState';
import { UiProviders } from '@/ui/UiProviders';
import { EditDefaultGroup } from './EditDefaultGroup';
import { newFolderDraft } from './newFolderDraft';

const Stack = createNativeStackNavigator<{ Default: undefined }>();

it('makes the chosen folder the default also when another device has changed that meanwhile', async () => {
  const write = vi.spyOn(entries, 'updateNoteGroup').mockResolvedValue();
  /** The folders 1, 2 and 3 in these places. */
  const arrange = (...places: number[]) => {
    const noteGroups = places.map((at, i): NoteGroupRow => ({
      ...newFolderDraft(),
      id: i + 1,
      group_order: at,
    }));
    act(() => entriesState.set((state) => ({ ...state, noteGroups })));
  };
  arrange(0, 1, 2);
  const { unmount } = render(
    <UiProviders>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Default" component={EditDefaultGroup} />
        </Stack.Navigator>
      </NavigationContainer>
    </UiProviders>,
  );
  fireEvent.click(await screen.findByTestId('default-folder-3'));
  arrange(1, 0, 2);
  unmount();
  await vi.waitFor(() => expect(write).toHaveBeenCalledTimes(2));
  expect(write.mock.calls.map(([{ id, groupOrder }]) => [id, groupOrder])).toEqual([
    [2, 2],
    [3, 0],
  ]);
});
