import type { NoteRow } from '@/data/db/types';
import { moodBucketOf } from '@/moods/words/moodWords';

/** How many moods in a row have to be heavy. */
const MOOD_COUNT = 3;

/**
 * Whether the user's latest moods were all heavy. What they once looked forward to may have fallen through by now, so
 * the cat doesn't bring it up. `entries` are sorted from the newest to the oldest.
 */
export function isHardStretch(entries: readonly Pick<NoteRow, 'mood_word' | 'mood_id'>[]): boolean {
  let heavyCount = 0;
  for (const { mood_word, mood_id } of entries) {
    const bucket = moodBucketOf(mood_word, mood_id);
    if (bucket === 'heavy') heavyCount += 1;
    else if (bucket) return false;
    if (heavyCount === MOOD_COUNT) return true;
  }
  return false;
}
