import { syncMediaState } from './syncMediaState';

/** Looks through records that were sent or came: a file that they no longer name needn't be told of. */
export async function noteRefusedFiles(
  records: readonly { unique_id: string; files: readonly string[] }[],
  isRefused: (filename: string) => boolean = isKnown,
): Promise<void> {
  await syncMediaState.load();
  const found = records.flatMap(({ unique_id, files }) =>
    files.filter(isRefused).map((filename) => ({ filename, record: unique_id })),
  );
  const ids = new Set(records.map(({ unique_id }) => unique_id));
  const { refused } = syncMediaState.snapshot().value;
  if (found.length === 0 && !refused.some(({ record }) => ids.has(record))) return;
  await syncMediaState.update((state) => ({
    ...state,
    refused: [...state.refused.filter(({ record }) => !ids.has(record)), ...found],
  }));
}

const isKnown = (name: string) =>
  syncMediaState.snapshot().value.refused.some(({ filename }) => filename === name);
