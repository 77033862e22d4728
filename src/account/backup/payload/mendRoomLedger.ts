import { roomLedgerSettings } from '@/coins/ledger/roomLedgerSettings';
import { isRecord } from '@/data/store/json';
import { askForBackup, hasNoBackup } from '../askForBackup';
import { BACKUP_RECORDS } from '../backupRecords';

/**
 * A ledger that couldn't be read began anew. Before it takes the place of the one in the last backup, it gets back
 * what that one holds. Rejects when it can't: nothing may be sent then.
 */
export async function mendRoomLedger(): Promise<void> {
  // Reading it is what finds out.
  await BACKUP_RECORDS.roomLedger.read();
  if ((await roomLedgerSettings.getRoomLedgerBackupMergePendingAsync()) === null) return;
  const answer = await askForBackup((body) => (isRecord(body) ? { ledger: body.roomLedger } : null));
  if (answer.status !== 'ok' && !hasNoBackup(answer))
    throw new Error('Room ledger unreadable (merge_pending)');
  if (answer.status === 'ok') await BACKUP_RECORDS.roomLedger.restore(answer.value.ledger);
  await roomLedgerSettings.clearRoomLedgerBackupMergePendingAsync();
}
