import type { EditorPage } from '@/editor/page/EditorPage';
import { photoGroupBlocks, photoHtml } from './photoHtml';
import type { SavedNotePhoto } from './saveNotePhotos';

type Page = Pick<EditorPage, 'insertHTML' | 'insertImageBlock' | 'insertPhotoGroup' | 'installImage'>;
type Options = { group?: boolean; firstLineTitle?: boolean };

/** Inserts photos into an entry's text, at the caret. With `group`, several photos are placed side by side. */
export function insertInTextPhotos(
  page: Page | null | undefined,
  photos: readonly SavedNotePhoto[],
  { group = false, firstLineTitle = false }: Options = {},
): void {
  if (!page) return;
  const install = ({ fileName, base64, mime }: SavedNotePhoto) => page.installImage(fileName, base64, mime);
  if (group && photos.length > 1) {
    photoGroupBlocks(photos).forEach(page.insertPhotoGroup);
    photos.forEach(install);
    return;
  }
  for (const photo of photos) {
    insertBodyImage(page, photoHtml(photo), { firstLineTitle });
    install(photo);
  }
}

/** Inserts a picture at the caret. If the first line is the title, the picture gets a block of its own. */
export function insertBodyImage(
  page: Pick<EditorPage, 'insertHTML' | 'insertImageBlock'>,
  html: string,
  { firstLineTitle }: { firstLineTitle: boolean },
): void {
  if (firstLineTitle) page.insertImageBlock(html);
  else for (const piece of ['<span></span>', html, '<span></span><br>']) page.insertHTML(piece);
}
