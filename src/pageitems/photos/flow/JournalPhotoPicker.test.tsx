import { act, render, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { makeI18nForLocale } from '@/ui/locale/i18n';
import { JournalPhotoPicker } from './JournalPhotoPicker';
import { usePhotoFlow } from './usePhotoFlow';
import type { PhotoPicker } from './usePhotoPicker';

let picker: PhotoPicker;

vi.mock('@/ui/modal/sheet/AppSheet', () => ({
  AppSheet: (props: { children: ReactNode }) => props.children,
}));
vi.mock('../library/PhotoLibrarySheet', () => ({
  PhotoLibrarySheet(props: { picker: PhotoPicker }) {
    ({ picker } = props);
    return null;
  },
}));

it('keeps the selected photos when more are dropped on the window', () => {
  const { result: flow } = renderHook(usePhotoFlow);
  const ui = () => (
    <JournalPhotoPicker
      {...flow.current.pickerProps}
      colorTheme="light"
      i18n={makeI18nForLocale('en')}
      maxSelection={9}
      onAdd={vi.fn()}
      onClose={vi.fn()}
    />
  );
  const { rerender } = render(ui());
  const release = vi.fn();
  for (const uri of ['a', 'b']) {
    act(() => flow.current.open({ handed: { photos: [{ id: null, uri, width: 4, height: 3 }], release } }));
    rerender(ui());
  }
  expect(picker.state.selection.photos.map(({ uri }) => uri)).toEqual(['a', 'b']);
  expect(release).not.toHaveBeenCalled();
  act(() => flow.current.close());
  expect(release).toHaveBeenCalledTimes(2);
});
