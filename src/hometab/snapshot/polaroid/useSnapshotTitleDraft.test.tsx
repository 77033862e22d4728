import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useSnapshotTitleDraft } from './useSnapshotTitleDraft';

it('doesn’t overwrite another device’s title unless the user has typed', async () => {
  const onSave = vi.fn(async () => true);
  const { result, rerender } = renderHook((title: string) => useSnapshotTitleDraft(title, onSave), {
    initialProps: 'Rain',
  });
  const end = () => act(async () => result.current.commit());
  act(() => result.current.startEditing());
  rerender('Rain in May');
  expect(result.current.draft).toBe('Rain in May');
  await end();
  expect(onSave).not.toHaveBeenCalled();
  act(() => result.current.startEditing());
  act(() => result.current.write('Sun'));
  rerender('Rain in June');
  await end();
  expect(onSave.mock.calls).toEqual([['Sun']]);
});
