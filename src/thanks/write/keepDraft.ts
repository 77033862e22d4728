import { giveOwedRewards } from '@/editor/save/owed/giveOwedRewards';
import { oweRewards } from '@/editor/save/owed/owedRewards';
import type { ThanksNote } from '../store/ThanksNote';
import { keepNote } from '../store/thanksNotes';
import { thanksDraft } from './thanksDraft';

/** Folds the draft into the jar, also what was typed while it was being stored. */
export async function keepDraft(): Promise<ThanksNote> {
  const draft = thanksDraft.get();
  await oweRewards(`thanks:${draft.uniqueId}`);
  const note = await keepNote(draft);
  if (thanksDraft.get() !== draft) return keepDraft();
  void giveOwedRewards();
  return note;
}
