import { getBackupIdentity } from '@/account/identity/backupIdentity';
import { capture } from '@/app/analytics/capture';
import { currentRemoteConfig } from '@/app/remote/useRemoteConfig';
import { getServerUrl } from '@/app/runtime/serverUrl';
import { database } from '@/data/db/database';
import { mediaStorage } from '@/data/media/mediaStorage';
import { resolveFirstLineTitle } from '@/editor/page/title/resolveFirstLineTitle';
import { device } from '@/platform/device';
import { notifications } from '@/platform/notifications';
import { createDeviceStateSyncAdapter } from '../devicestate/createDeviceStateSyncAdapter';
import { reportMerge } from '../devicestate/reportMerge';
import { type AfterApply, SyncEngine } from '../engine/SyncEngine';
import { createSyncMedia, type SyncMedia } from '../media/createSyncMedia';
import { createEntrySyncAdapters } from '../records/createEntrySyncAdapters';
import { createSideRecordAdapters } from '../records/createSideRecordAdapters';
import { restoreFromDay } from '../restore/restoreFromDay';
import type { SyncRestoreApi } from '../restore/syncRestore';
import { createSyncController, type SyncController } from '../run/createSyncController';
import { syncStatusStore } from '../run/liveSync';
import { readSyncGate } from '../run/readSyncGate';
import { storedSyncCursor } from '../run/storedSyncCursor';
import { syncDeviceState, withSyncDeviceState } from '../run/syncDeviceState';
import { conflictCopiesAfterApply } from '../versions/conflictCopiesVersion';
import { createHttpSyncServer } from '../wire/createHttpSyncServer';
import { createSyncDeviceRegistration } from '../wire/createSyncDeviceRegistration';
import { SyncRefusedError } from '../wire/SyncRefusedError';

type Options = {
  deviceId: string;
  isOn: () => boolean;
  /** Keeps the rest of the app in step. */
  afterApply: AfterApply;
};

export type Sync = {
  controller: SyncController;
  restore: SyncRestoreApi;
  media: SyncMedia;
  end: () => void;
};

/** Joins the pieces of the sync, from the server's client to the controller that starts its runs. */
export function createSync({ deviceId, isOn, afterApply }: Options): Sync {
  const gate = {
    facts: () => ({ syncEnabled: isOn() }),
    resolveIdentity: getBackupIdentity,
    hasUniqueIndexes: () => database.hasSyncUniqueIndexes(),
  };
  /** Lent for one run. */
  let runBearer: string | null = null;
  const server = clientWith(() => runBearer);
  const media = createSyncMedia({ server, admit: () => admittedClient(gate) });
  const documentDirectory = mediaStorage.locate({ area: 'entry', name: '' });

  const engine = new SyncEngine({
    server,
    deviceId,
    deviceName: device.model,
    adapters: [
      ...createEntrySyncAdapters(database, {
        documentDirectory,
        titleIsFirstLine: (row) =>
          resolveFirstLineTitle({
            flagOn: currentRemoteConfig().getJournalV2Enabled(),
            isNew: false,
            createdAt: row.created_at,
          }),
        onConflictCopyMade: (kind) => capture('sync_conflict_copy_made', { kind }),
      }),
      ...createSideRecordAdapters(),
      createDeviceStateSyncAdapter(reportMerge),
    ],
    cursor: media.watchCursor(storedSyncCursor),
    beforePush: media.beforePush,
    afterApply: [afterApply, media.afterApply, conflictCopiesAfterApply],
  });

  const controller = createSyncController({
    ...gate,
    runner: media.around(withSyncDeviceState(engine, syncDeviceState)),
    registration: createSyncDeviceRegistration({
      routes: server,
      deviceId,
      getToken: notifications.pushToken,
    }),
    setBearer(token) {
      runBearer = token;
    },
    observer: syncDeviceState.observeWith(syncStatusStore),
  });

  return {
    controller,
    restore: createRestore(gate, documentDirectory, media),
    media,
    end: () => controller.dispose(),
  };
}

const clientWith = (bearer: () => string | null) =>
  createHttpSyncServer({
    baseUrl: getServerUrl,
    bearer,
    platform: device.platform,
    appVersion: device.appVersion ?? 'unknown',
  });

type Gate = Parameters<typeof readSyncGate>[0];

/** Asks the server outside of runs, but behind the same gate; null while that is closed. */
async function admittedClient(gate: Gate) {
  const state = await readSyncGate(gate);
  return state.open ? clientWith(() => state.bearer) : null;
}

function createRestore(gate: Gate, documentDirectory: string, media: SyncMedia): SyncRestoreApi {
  async function admitted() {
    const client = await admittedClient(gate);
    if (!client) throw new SyncRefusedError('unauthorized');
    return client;
  }
  return {
    days: async () => (await (await admitted()).snapshotDays()).days,
    async restore(day) {
      const result = await restoreFromDay(day, {
        server: await admitted(),
        tables: database,
        documentDirectory,
      });
      void media.entriesRestored();
      return result;
    },
  };
}
