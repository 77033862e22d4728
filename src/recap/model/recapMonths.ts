import { isDayKey, monthKeyOf as monthOfDay } from '@/app/runtime/days/dayKey';
import { noteTimeKey } from '@/data/body/noteTime';
import type { NoteRow } from '@/data/db/types';
import type { RoomSnapshotRecord } from '@/data/snapshots/RoomSnapshotRecord';
import { factsOf } from '@/streaks/days/diaryFacts';
import type { ThanksNote } from '@/thanks/store/ThanksNote';
import { monthKeyOf } from '../calendar/recapCalendar';
import type { RecapEntry } from './RecapModel';
import { countedRecapEntries, recapCoverStickerId, toDays, type StickerTest } from './recapEntries';

export type RecapMonthArt = {
  /** The last picture of the room that the user took in a month. */
  latestPhotos: ReadonlyMap<string, RoomSnapshotRecord>;
  coverStickers: ReadonlyMap<string, number>;
};

/** What can stand for each month as its picture. */
export function recapMonthArtRungs(input: {
  now: Date;
  notes: readonly NoteRow[];
  snapshots: readonly RoomSnapshotRecord[];
  isKnownSticker: StickerTest;
}): RecapMonthArt {
  const latestPhotos = new Map<string, RoomSnapshotRecord>();
  for (const { snapshot, at } of datedSnapshots(input.snapshots, input.now))
    latestPhotos.set(monthKeyOf(at), snapshot);

  const months = new Map<string, RecapEntry[]>();
  for (const entry of countedRecapEntries(input.notes, new Date(1), input.now)) {
    const key = monthOfDay(entry.day);
    const month = months.get(key);
    if (month) month.push(entry);
    else months.set(key, [entry]);
  }
  const coverStickers = new Map(
    Array.from(months, ([key, entries]) => [key, recapCoverStickerId(toDays(entries, input.isKnownSticker))]),
  );
  return { latestPhotos, coverStickers };
}

/** The months that hold an entry, a thanks note or a picture of the room. */
export function recapContentMonths(input: {
  now: Date;
  notes: readonly NoteRow[];
  thanks: readonly ThanksNote[];
  snapshots: readonly RoomSnapshotRecord[];
}): ReadonlySet<string> {
  const now = input.now.getTime();
  const months = new Set(datedSnapshots(input.snapshots, input.now).map(({ at }) => monthKeyOf(at)));
  for (const { localDate } of input.thanks) if (isDayKey(localDate)) months.add(monthOfDay(localDate));
  for (const { time, day, isBlank } of factsOf(input.notes))
    if (day && time <= now && !isBlank) months.add(monthOfDay(day));
  return months;
}

/** Those taken up to now, the oldest first. */
export const datedSnapshots = (snapshots: readonly RoomSnapshotRecord[], until: Date) =>
  snapshots
    .map((snapshot) => ({ snapshot, at: noteTimeKey(snapshot.createdAt) }))
    .filter(({ at }) => at > 0 && at <= until.getTime())
    .toSorted((one, other) => one.at - other.at);
