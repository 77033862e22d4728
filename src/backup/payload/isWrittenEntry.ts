import { type JsonRecord, textOr } from '../../base/store/json.ts';
import { isBlankNote } from '../../data/body/isBlankNote.ts';

/** Whether an entry isn't blank. A sticker doesn't count, since every new entry has one, but a mood does. */
export const isWrittenEntry = ({ title, body, image_path, mood_word }: JsonRecord): boolean =>
  Boolean(mood_word) ||
  !isBlankNote({
    title: textOr(title, null),
    body: textOr(body, null),
    image_path: textOr(image_path, null),
  });
