import { bareText } from '@/data/body/bareText';
import { countNoteMedia } from '@/data/body/entryImages';
import { estimateWordCount } from '@/data/body/estimateWordCount';
import type { NoteRow } from '@/data/db/types';
import { pageItemKind } from '@/data/items/pageItem';
import { pageItemListImagesInRecord, recordEntries } from '@/data/items/record/pageItemsInRecord';
import type { RecapEntryMeasure } from './RecapModel';

type Measured = Pick<NoteRow, 'title' | 'body' | 'image_path'>;

/** Rows are never changed in place. */
const known = new WeakMap<Measured, RecapEntryMeasure>();

export function measureRecapEntry(note: Measured): RecapEntryMeasure {
  const held = known.get(note);
  if (held) return held;
  const { title, body, image_path: items } = note;
  const measure = {
    words: estimateWordCount(title) + estimateWordCount(bareText(body ?? '')),
    photos: countNoteMedia(body).photos + (hasItems(items) ? photoFilesOnPage(items).length : 0),
    stickers: hasItems(items) ? placedStickers(items) : 0,
  };
  known.set(note, measure);
  return measure;
}

/** What is see-through, such as a drawing, is no photo. */
export const photoFilesOnPage = (items: string | null): string[] =>
  pageItemListImagesInRecord(items)
    .filter(({ transparent }) => !transparent)
    .map(({ stored }) => stored);

const hasItems = (items: string | null): items is string => Boolean(items) && items !== '{}';

const placedStickers = (items: string): number =>
  recordEntries(items).filter((item) => pageItemKind(item) === 'sticker').length;
