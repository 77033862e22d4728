import { isDayKey } from '@/app/runtime/days/dayKey';
import { dayMade } from '@/data/db/dayMade';
import { isFilledText, isRecord, isText, numberOr, textOr } from '@/data/store/json';

/** A picture of the cat's room: one that the user took, or the one that a month leaves behind. */
export type RoomSnapshotRecord = {
  uniqueId: string;
  /** The picture's file; from elsewhere it may be a whole path. */
  filename: string;
  title: string | null;
  frameColor: string | null;
  /** In pixels. */
  width: number | null;
  height: number | null;
  createdAt: string;
  /** On which it was taken, there; null when that isn't known. */
  day: string | null;
  updatedAt: string;
  deletedAt: string | null;
  /** Such as "2026-11", for a month's own picture. */
  monthKey: string | null;
};

export type SnapshotRow = {
  unique_id: string;
  filename: string | null;
  title: string | null;
  frame_color: string | null;
  width: number | null;
  height: number | null;
  created_at: string | null;
  local_date: string | null;
  updated_at: string | null;
  deleted_at: string | null;
  month_key: string | null;
};

/** A row from a damaged file may lack anything. */
export const toSnapshot = (row: SnapshotRow): RoomSnapshotRecord => ({
  uniqueId: row.unique_id,
  filename: row.filename ?? '',
  title: row.title,
  frameColor: row.frame_color,
  width: row.width,
  height: row.height,
  createdAt: row.created_at ?? '',
  day: dayMade(row.local_date, row.created_at),
  updatedAt: row.updated_at ?? '',
  deletedAt: row.deleted_at,
  monthKey: row.month_key,
});

/** Rows from elsewhere may hold a whole path. */
export const snapshotFileName = (name: string): string => name.slice(name.lastIndexOf('/') + 1);

/** The diary itself lies in the same folder: only the name of a picture may be fetched or deleted. */
export const isPictureName = (name: string): boolean => /^[^/]+\.(jpe?g|png|webp)$/i.test(name);

/** The picture that belongs to a travelling record. */
export function roomSnapshotMediaFiles(body: unknown): string[] {
  const name = isRecord(body) && isText(body.filename) ? snapshotFileName(body.filename) : '';
  return isPictureName(name) ? [name] : [];
}

/** A record of a backup or of the server as a row; null when it is none. */
export function arrivingRow(record: unknown): SnapshotRow | null {
  const [filename] = roomSnapshotMediaFiles(record);
  if (!filename || !isRecord(record) || !isFilledText(record.uniqueId) || !isText(record.createdAt))
    return null;
  return {
    unique_id: record.uniqueId,
    filename,
    title: textOr(record.title, null),
    frame_color: textOr(record.frameColor, null),
    width: numberOr(record.width, null),
    height: numberOr(record.height, null),
    created_at: record.createdAt,
    local_date: isDayKey(record.localDate) ? record.localDate : null,
    updated_at: textOr(record.updatedAt, record.createdAt),
    deleted_at: textOr(record.deletedAt, null),
    month_key: textOr(record.monthKey, null),
  };
}
