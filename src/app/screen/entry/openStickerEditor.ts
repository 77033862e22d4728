import type { EditorNavigation } from './EditorNavigation';

/** Makes a sticker out of a photo. */
export const openStickerEditor = (navigation: EditorNavigation, params: { sourceUri: string }) =>
  navigation.navigate('Editor', { screen: 'EditStickerScreen', params });
