import type { ColumnValues } from '@/data/db/sql';
import { applyPulledRows } from '@/data/dbsync/arrivingRows';
import { backedUpTable } from '@/data/dbsync/backedUpTable';
import { toValue } from '@/data/dbsync/syncRows';
import type { ApplyOptions, PulledRow } from '@/data/dbsync/types';
import { isFilledText, isRecord, isText, type JsonRecord } from '@/data/store/json';

export const thanksSyncBody = (row: ColumnValues): JsonRecord => ({
  text: row.text,
  localDate: row.local_date,
  colorSeed: row.color_seed,
  paletteVersion: row.palette_version,
  colorToken: row.color_token,
  createdAt: row.created_at,
  updatedAt: row.updated_at,
});

// TODO: the jar draws anew what has come, and a note without a colour gets one.
export const applyPulledThanks = (rows: readonly PulledRow[], options: ApplyOptions = {}) =>
  applyPulledRows({ table: 'thanks_note', label: 'applyPulledThanks' }, rows, pulledThanks, options);

export const backedUpThanks = backedUpTable('thanks_note', thanksSyncBody, pulledThanks);

function pulledThanks({ updated_at, body }: PulledRow): ColumnValues | null {
  if (!isRecord(body) || !isFilledText(body.text) || !isText(body.localDate) || !isText(body.createdAt))
    return null;
  return {
    text: body.text,
    local_date: body.localDate,
    color_seed: toValue(body.colorSeed),
    palette_version: toValue(body.paletteVersion),
    color_token: toValue(body.colorToken),
    created_at: body.createdAt,
    updated_at: isText(body.updatedAt) ? body.updatedAt : (updated_at ?? body.createdAt),
  };
}
