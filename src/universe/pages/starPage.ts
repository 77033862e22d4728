import type { NoteRow } from '@/data/db/types';
import { sortNotesByDate } from '@/data/entries/entryDays';
import { isStarHidden } from '../wiki/store/wikiEdits';
import { noteKeyOf, type WikiEntity, type WikiStore } from '../wiki/store/WikiStore';

const SUMMARY_MAX_CHARS = 56;

/** An entry that tells of a star. */
export type StarMemory = {
  noteKey: string;
  note: NoteRow;
  /** Its title, else the beginning of what it says. */
  summary: string;
  quote: string;
  /** The others that it tells of in the same breath. */
  coStars: readonly WikiEntity[];
};

export type StarPage = { entity: WikiEntity; memories: readonly StarMemory[] };

/** Null for a star that nobody has any more. Newest entries come first. */
export function buildStarPage(store: WikiStore, starId: string, notes: readonly NoteRow[]): StarPage | null {
  const { entities, mentionsByNote } = store;
  const entity = entities[starId];
  if (!entity) return null;
  const told = notes.filter((note) => mentionsByNote[noteKeyOf(note)]);
  const memories = sortNotesByDate(told, true).flatMap((note): StarMemory[] => {
    const noteKey = noteKeyOf(note);
    const mention = mentionsByNote[noteKey]?.find(({ entityId }) => entityId === starId);
    if (!mention) return [];
    const { quote } = mention;
    const coStars = mention.coMentionedEntityIds.flatMap((id) =>
      isStarHidden(store, id) ? [] : (entities[id] ?? []),
    );
    return [{ noteKey, note, summary: note.title?.trim() || summarizeQuote(quote), quote, coStars }];
  });
  return { entity, memories };
}

/** The first clause, or as much of it as fits. */
export function summarizeQuote(text: string): string {
  const line = text.replace(/\s+/g, ' ').trim();
  const end = line.search(/[.!?。！？]|[,;:，、；：](?=\s)|(?<=\s)[—–-](?=\s)/);
  const clause = (end > 0 ? line.slice(0, end) : line).trim();
  return withoutQuoteMarks(clause.length > SUMMARY_MAX_CHARS ? `${shortened(clause)}…` : clause);
}

function shortened(clause: string): string {
  const space = clause.lastIndexOf(' ', SUMMARY_MAX_CHARS);
  return clause.slice(0, space > SUMMARY_MAX_CHARS / 2 ? space : SUMMARY_MAX_CHARS).trimEnd();
}

const withoutQuoteMarks = (text: string) =>
  text
    .replace(/^["'“‘]+/, '')
    .replace(/["'”’]+$/, '')
    .trim();
