import { BACKUP_RECORDS, readBackupRecords } from '@/account/backup/backupRecords';
import { sanitizeCareRecord } from '@/care/record/careRecord';
import { sharedDb } from '@/data/db/sharedDb';
import { parseJson, type JsonRecord } from '@/data/store/json';
import { roomLedgerSettings } from '@/coins/ledger/roomLedgerSettings';
import { readText } from '@/data/store/keptTexts';
import { stickerBookRecords } from '@/stickers/store/stickerSettings';
import { StorageKeys } from '@/data/store/StorageKeys';
import { sanitizeMailState } from '@/moods/mail/mailState';
import { isOneCopyItem } from '@/room/catalogue/furniture';
import { duplicateOneCopyPurchases } from '@/coins/ledger/merge';
import { FOUNDER_PREFIX, MILESTONE_GRANT_PREFIX } from '@/coins/ledger/rowIds';
import { MILESTONES } from '@/room/milestones/milestones';
import { sanitizeRoomHomes } from '@/room/model/roomHomes';
import { lostPieces } from '@/room/state/lostPieces';
import { balanceOf, roomState } from '@/room/state/roomState';
import { sanitizeStreakSavedDays } from '@/streaks/state/savedDayReceipts';
import { DEVICE_STATE_KEYS, deviceStateDoor, deviceStateFingerprint } from '../../devicestate/deviceState';

const storedAs = async <T>(key: string, clean: (stored: unknown) => T) =>
  clean(parseJson((await readText(key)) ?? ''));

/** What never goes away, with what it is worth: as it would be found after a restart. */
export async function belongings(): Promise<ReadonlyMap<string, number>> {
  const { grants, purchases } = await roomLedgerSettings.getRoomLedgerAsync();
  const stickers = await stickerBookRecords.unlockedStickers.read();
  const care = await storedAs(StorageKeys.NOLLO_CARE, sanitizeCareRecord);
  const mail = await storedAs(StorageKeys.NOLLO_MAIL_STATE, sanitizeMailState);
  const saved = await storedAs(StorageKeys.STREAK_SAVED_DAYS, sanitizeStreakSavedDays);
  const homes = await storedAs(StorageKeys.ROOM_HOMES, sanitizeRoomHomes);
  const pictures = await sharedDb.getAllAsync<{ unique_id: string }>('SELECT unique_id FROM room_snapshot');
  const names = [
    ...purchases.map(({ id, itemId }) => `purchase ${id} ${itemId}`),
    ...stickers.map((id) => `sticker ${id}`),
    ...mail.read.map((id) => `letter ${id}`),
    ...saved.map(({ day }) => `saved day ${day}`),
    ...(homes?.homes ?? []).map(({ id }) => `room ${id}`),
    ...pictures.map(({ unique_id: id }) => `picture ${id}`),
  ];
  return new Map([
    ...names.map((name) => [name, 0] as const),
    ...grants.flatMap(({ id, amount }) =>
      // Of two founding days one stays.
      id.startsWith(FOUNDER_PREFIX) ? [] : [[`coins ${id}`, amount] as const],
    ),
    ['meals', care.stats.meals],
    ['days of care', care.careDays],
  ]);
}

/** The entries that have earned something, each after its day. */
export const paidWritings = async (): Promise<string[]> =>
  (await roomLedgerSettings.getRoomLedgerAsync()).grants.flatMap(({ id, entry }) =>
    entry ? `${id.split(':')[1]} ${entry}` : [],
  );

export async function faultsInBooks(): Promise<string[]> {
  const { ledger, look } = roomState.get();
  const writings = await paidWritings();
  const hasBeenGiven = (itemId: string) => ledger.purchases.some((row) => row.itemId === itemId);
  const isClaimed = (id: string) => ledger.grants.some((row) => row.id === MILESTONE_GRANT_PREFIX + id);
  return [
    ...(balanceOf(ledger) < 0 ? ['debts'] : []),
    ...look.placements
      .filter(({ instanceId }) => lostPieces(ledger).has(instanceId))
      .map(({ itemId }) => `still in the room: ${itemId}`),
    ...duplicateOneCopyPurchases(ledger, isOneCopyItem).map(({ itemId }) => `paid twice: ${itemId}`),
    ...writings
      .filter((writing, at) => writings.indexOf(writing) !== at)
      .map((one) => `earned twice: ${one}`),
    ...MILESTONES.filter(({ id, items }) => isClaimed(id) && !items.every(hasBeenGiven)).map(
      ({ id }) => `never given: the pieces of ${id}`,
    ),
  ];
}

/** All that travels, as the device shows it. */
export async function shownLife(): Promise<JsonRecord> {
  const records = DEVICE_STATE_KEYS.map(async (key) => [
    key,
    deviceStateFingerprint(key, await deviceStateDoor(key).read()),
  ]);
  return Object.fromEntries(await Promise.all(records));
}

export const backUp = readBackupRecords;

export async function restore(backup: JsonRecord) {
  for (const [name, record] of Object.entries(BACKUP_RECORDS))
    if (backup[name] !== undefined && backup[name] !== null) await record.restore(backup[name]);
}
