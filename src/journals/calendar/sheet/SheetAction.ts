import type { NoteRow } from '@/data/db/types';
import type { LookForwardLine } from '@/moods/lookforward/lookForwardLine';

/** What the user chose in the sheet; it runs once the sheet has gone. */
export type SheetAction =
  | { kind: 'entry' | 'pickMood'; note: NoteRow }
  | { kind: 'write' | 'lookForwardSaved' }
  | { kind: 'lookForwardDeleted' | 'writeAbout'; line: LookForwardLine }
  | { kind: 'photo'; index: number };
