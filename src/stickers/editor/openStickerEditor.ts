import type { EditorNavigation } from '@/app/screen/entry/EditorNavigation';

type TakeSticker = (saving: Promise<string>) => void;

let take: TakeSticker | undefined;

/** Makes a sticker out of a photo. Who asks for it gets the name of its file, as soon as that is being stored. */
export function openStickerEditor(
  navigation: EditorNavigation,
  params: { sourceUri: string },
  onSaving: TakeSticker,
): void {
  take = onSaving;
  navigation.navigate('Editor', { screen: 'EditStickerScreen', params });
}

/** From the editor's screen, whose route can't hold a function. */
export const handOnSticker: TakeSticker = (saving) => take?.(saving);
