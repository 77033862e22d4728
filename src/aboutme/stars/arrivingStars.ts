import type { SyncedTable } from '@/data/db/schema';
import type { ColumnValues } from '@/data/db/sql';
import { applyPulledRows } from '@/data/dbsync/arrivingRows';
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

export const applyPulledAboutMeStars = pulledInto('about_me_star', (body) => {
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

export const applyPulledAboutMeLinks = pulledInto('about_me_link', ({ a, b }) =>
  isFilledText(a) && isFilledText(b) && a !== b ? { a_id: a, b_id: b } : null,
);

export const applyPulledAboutMeNoteLinks = pulledInto(
  'about_me_note_link',
  ({ starId, noteUniqueId, createdAt }) =>
    isFilledText(starId) && isFilledText(noteUniqueId) && isFilledText(createdAt)
      ? { star_id: starId, note_unique_id: noteUniqueId, created_at: createdAt }
      : null,
);

// TODO: the world draws anew what has come.
function pulledInto(table: SyncedTable, read: (body: JsonRecord) => ColumnValues | null) {
  const target = { table, label: `applyPulled ${table}` };
  return (rows: readonly PulledRow[], options: ApplyOptions = {}) =>
    applyPulledRows(target, rows, ({ body }) => (isRecord(body) ? read(body) : null), options);
}

const channelsOf = (value: unknown): number[] | null =>
  Array.isArray(value) && value.length === 3 && value.every(isFiniteNumber) ? value : null;
