import { JAR_PAPER_CAPACITY } from '@/thanks/art/jars/slips';
import type { ThanksNote } from '@/thanks/store/ThanksNote';
import { paperFill, paperForNote, type PaperTheme } from '@/thanks/store/thanksPapers';

/** The colours that show in the jar, the newest uppermost; `notes` begin with the oldest. */
export const papersOf = (
  notes: readonly ThanksNote[],
  theme: PaperTheme,
  most = JAR_PAPER_CAPACITY,
): readonly string[] =>
  notes
    .slice(-most)
    .toReversed()
    .map((note) => paperFill(paperForNote(note, theme)));
