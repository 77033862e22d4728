import { getNoteImageRefs, noteMediaStorageRef } from '@/data/body/noteMedia';
import { sortNotesByDate } from '@/data/body/noteTime';
import type { NoteRow } from '@/data/db/types';
import { pageItemAlbumFilesInRecord } from '@/data/items/pageItemsInRecord';
import { mediaStorage } from '@/data/media/mediaStorage';
import { pageItemMediaRef } from '@/editor/media/mediaRefs';
import type { AlbumItem } from './AlbumItem';
import { albumItemUris } from './albumThumbs';

const BATCH_SIZE = 15;

/** Finds the pictures of all entries, newest first, and hands them over batch by batch. */
export async function streamAlbumItems(
  notes: readonly NoteRow[],
  onBatch: (items: AlbumItem[]) => void,
  isCancelled: () => boolean,
): Promise<AlbumItem[]> {
  const candidates = sortNotesByDate(notes, true).flatMap(picturesOf);
  const found: AlbumItem[] = [];
  for (let at = 0; at < candidates.length && !isCancelled(); at += BATCH_SIZE) {
    const batch = candidates.slice(at, at + BATCH_SIZE);
    const uris = await Promise.all(batch.map(albumItemUris));
    if (isCancelled()) break;
    const kept = batch.flatMap((item, i) => (uris[i] ? { ...item, ...uris[i] } : []));
    if (kept.length === 0) continue;
    found.push(...kept);
    onBatch(kept);
  }
  return found;
}

/** Those in the text, then those on the page. */
function picturesOf(note: NoteRow): AlbumItem[] {
  const entry = { noteId: note.id, noteTitle: note.title ?? '', noteCreatedAt: note.created_at ?? '' };
  const inText = getNoteImageRefs(note.body).map((ref) => ({
    ...entry,
    filename: ref.filename,
    uri: ref.uri,
    thumbUri: ref.uri,
    cacheKey: ref.cacheKey,
    isDrawing: ref.isDrawing,
    media: noteMediaStorageRef(ref),
  }));
  const onPage = pageItemAlbumFilesInRecord(note.image_path).map((path) => {
    const media = pageItemMediaRef(path);
    const filename = media.name;
    const uri = mediaStorage.locate(media);
    const isDrawing = filename.toLowerCase().endsWith('.png');
    return { ...entry, filename, uri, thumbUri: uri, cacheKey: filename, isDrawing, media };
  });
  return [...inText, ...onPage];
}
