import type { SyncedTable } from '@/data/db/schema';
import type { ColumnValues } from '@/data/db/sql';
import { applyPulledRows, type ValuesOf } from '@/data/dbsync/arrivingRows';
import { backedUpTable } from '@/data/dbsync/backedUpTable';
import type { ApplyOptions, PulledRow } from '@/data/dbsync/types';
import {
  isFilledText,
  isFiniteNumber,
  isRecord,
  isText,
  type JsonRecord,
  parseJson,
} from '@/data/store/json';

/** A star's colour is stored as the text of its three channels. */
export function aboutMeStarSyncBody({ parent_id, kind, text, color, created_at }: ColumnValues): JsonRecord {
  const channels = channelsOf(isText(color) ? parseJson(color) : null);
  return {
    parentId: parent_id,
    ...(parent_id === null && kind && { kind }),
    text,
    ...(channels && { color: channels }),
    createdAt: created_at,
  };
}

export const aboutMeLinkSyncBody = ({ a_id, b_id }: ColumnValues): JsonRecord => ({ a: a_id, b: b_id });

export const aboutMeNoteLinkSyncBody = (row: ColumnValues): JsonRecord => ({
  starId: row.star_id,
  noteUniqueId: row.note_unique_id,
  createdAt: row.created_at,
});

const pulledStar = fromBody((body) => {
  const { parentId, kind, text, createdAt } = body;
  const isNested = isFilledText(parentId);
  if (!isFilledText(text) || !isFilledText(createdAt) || !(isNested || isFilledText(kind))) return null;
  const color = channelsOf(body.color);
  return {
    parent_id: isNested ? parentId : null,
    kind: !isNested && isFilledText(kind) ? kind : null,
    text,
    color: color && JSON.stringify(color),
    created_at: createdAt,
  };
});

const pulledLink = fromBody(({ a, b }) =>
  isFilledText(a) && isFilledText(b) && a !== b ? { a_id: a, b_id: b } : null,
);

const pulledNoteLink = fromBody(({ starId, noteUniqueId, createdAt }) =>
  isFilledText(starId) && isFilledText(noteUniqueId) && isFilledText(createdAt)
    ? { star_id: starId, note_unique_id: noteUniqueId, created_at: createdAt }
    : null,
);

export const applyPulledAboutMeStars = pulledInto('about_me_star', pulledStar);
export const applyPulledAboutMeLinks = pulledInto('about_me_link', pulledLink);
export const applyPulledAboutMeNoteLinks = pulledInto('about_me_note_link', pulledNoteLink);

export const backedUpAboutMeStars = backedUpTable('about_me_star', aboutMeStarSyncBody, pulledStar);
export const backedUpAboutMeLinks = backedUpTable('about_me_link', aboutMeLinkSyncBody, pulledLink);
export const backedUpAboutMeNoteLinks = backedUpTable(
  'about_me_note_link',
  aboutMeNoteLinkSyncBody,
  pulledNoteLink,
);

// TODO: the world draws anew what has come.
function pulledInto(table: SyncedTable, valuesOf: ValuesOf) {
  const target = { table, label: `applyPulled ${table}` };
  return (rows: readonly PulledRow[], options: ApplyOptions = {}) =>
    applyPulledRows(target, rows, valuesOf, options);
}

function fromBody(read: (body: JsonRecord) => ColumnValues | null): ValuesOf {
  return ({ body }) => (isRecord(body) ? read(body) : null);
}

const channelsOf = (value: unknown): number[] | null =>
  Array.isArray(value) && value.length === 3 && value.every(isFiniteNumber) ? value : null;
