import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { UiProviders } from '@/ui/UiProviders';
import { RoomHomeRename } from './RoomHomeRename';

const labels = { title: 'Rename', placeholder: 'Name', save: 'Save', clear: 'Clear', close: 'Close' };
const onSave = vi.fn();
const sheet = (initialName: string) => (
  <UiProviders>
    <RoomHomeRename theme="light" rename={{ initialName, labels, onSave, onClose: () => undefined }} />
  </UiProviders>
);

it('follows when another device renames the room, but not once the user has typed', () => {
  const { rerender } = render(sheet('Cabin'));
  rerender(sheet('Cabin by the lake'));
  fireEvent.click(screen.getByTestId('room-home-rename-save'));
  fireEvent.change(screen.getByTestId('room-home-rename-field'), { target: { value: 'Den' } });
  rerender(sheet('Lake house'));
  fireEvent.click(screen.getByTestId('room-home-rename-save'));
  expect(onSave.mock.calls).toEqual([['Cabin by the lake'], ['Den']]);
});
