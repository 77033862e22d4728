import type { ColumnValues } from '@/data/db/sql';
import { toValue } from '@/data/dbsync/syncRows';
import { travellingTable } from '@/data/dbsync/travellingTable';
import type { PulledRow } from '@/data/dbsync/types';
import { isFilledText, isRecord, isText } from '@/data/store/json';

// TODO: a note that comes without a colour gets one.
export const travellingThanks = travellingTable({
  table: 'thanks_note',
  bodyOf: (row) => ({
    text: row.text,
    localDate: row.local_date,
    colorSeed: row.color_seed,
    paletteVersion: row.palette_version,
    colorToken: row.color_token,
    createdAt: row.created_at,
    updatedAt: row.updated_at,
  }),
  valuesOf: pulledThanks,
});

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
