import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { makeI18nForLocale } from '@/ui/locale/i18n';
import { JournalPhotoPicker } from './JournalPhotoPicker';
import { type PhotoFlowControl, usePhotoFlow } from './usePhotoFlow';
import type { PhotoPicker } from './usePhotoPicker';

let flow: PhotoFlowControl;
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

function Picker() {
  flow = usePhotoFlow();
  return (
    <JournalPhotoPicker
      {...flow.pickerProps}
      colorTheme="light"
      i18n={makeI18nForLocale('en')}
      maxSelection={9}
      onAdd={vi.fn()}
      onClose={flow.close}
    />
  );
}

it('keeps the selected photos when more are dropped on the window', async () => {
  render(<Picker />);
  const release = vi.fn();
  const drop = (uri: string) =>
    act(() => flow.open({ handed: { photos: [{ id: null, uri, width: 4, height: 3 }], release } }));
  for (const uri of ['a', 'b']) drop(uri);
  expect(picker.state.selection.photos.map(({ uri }) => uri)).toEqual(['a', 'b']);
  expect(release).not.toHaveBeenCalled();
  act(() => void flow.close());
  expect(release).toHaveBeenCalledTimes(2);
});
