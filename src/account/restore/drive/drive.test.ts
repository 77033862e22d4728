import { beforeEach, expect, it, vi } from 'vitest';
import { database } from '@/data/db/database';
import { openFreshNotes } from '@/data/db/testing/notesFiles';
import { mediaStorage } from '@/data/media/mediaStorage';
import { stored } from '@/platform/files/index.node';
import { secureStorage } from '@/platform/secureStorage';
import { diaryAccount } from '../../diary/diaryAccount';
import { SESSION_KEY } from '../../identity/sessionKey';
import { createDriveClient } from './driveClient';
import { importDriveBackup } from './importDriveBackup';

const packed = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64');

/** What lies in the drive: the text of each file, by its folder and name. */
let files: Record<string, string>;

beforeEach(async () => {
  for (const print of ['log', 'warn', 'error'] as const) vi.spyOn(console, print).mockReturnValue();
  stored.clear();
  await openFreshNotes();
  vi.stubGlobal('fetch', async (address: string, { headers }: { headers: Record<string, string> }) => {
    if (headers.Authorization !== 'Bearer pass') return new Response('', { status: 401 });
    const { pathname, searchParams } = new URL(address);
    const id = decodeURIComponent(pathname.replace('/v3/files', '').slice(1));
    if (id) return new Response(files[id]);
    const query = searchParams.get('q') ?? '';
    const [, name] = /name = '([^']+)'/.exec(query) ?? [];
    const [, folder = ''] = /'([^']*)' in parents/.exec(query) ?? [];
    const found = Object.keys(files).filter((path) =>
      name ? path === `${folder}/${name}` : path.startsWith(`${folder}/`),
    );
    // One file a page.
    const at = Number(searchParams.get('pageToken') ?? 0);
    const list = found
      .slice(at, at + 1)
      .map((path) => ({ id: path, name: path.slice(path.lastIndexOf('/') + 1) }));
    return Response.json({ files: list, nextPageToken: at + 1 < found.length ? String(at + 1) : '' });
  });
  return () => vi.unstubAllGlobals();
});

const run = () => importDriveBackup(createDriveClient('pass', 'https://drive.test/v3'), vi.fn());

it('adds the entries, folders and photos of an old backup once', async () => {
  const root = '/Nollo Note Backup';
  const body = '<img src="" data-uri="file:///old/a.jpg" data-filename="a.jpg"> and a.jpg in words';
  files = {
    [root]: '',
    [`${root}/nollo_note_db_backup.db`]: packed([
      { title: 'Ärger', created_at: '2020-01-01', body, group_id: 4 },
      { title: 'Ruhe', created_at: '2020-01-02', group_id: null },
    ]),
    [`${root}/nollo_note_group_backup.db`]: packed([{ id: 4, name: 'Reisen' }]),
    [`${root}/Images`]: '',
    [`${root}/Images/a.jpg`]: btoa('photo'),
    [`${root}/Images/b.jpg`]: '',
    [`${root}/Images/data.json`]: btoa('harm'),
  };
  expect(await run()).toEqual({ status: 'ok', added: 2, written: 1, failed: 2 });
  const [first] = await database.getNotes();
  expect(first).toMatchObject({
    title: 'Ärger',
    body: '<img src="" data-uri="/files/document/a.jpg" data-filename="a.jpg"> and a.jpg in words',
  });
  expect((await database.getNoteGroups()).map(({ name }) => name)).toContain('Reisen');
  expect(await mediaStorage.list('entry')).toEqual(['a.jpg']);
  expect(await run()).toMatchObject({ added: 0, written: 0 });
});

it('says when there is no backup', async () => {
  files = {};
  expect(await run()).toEqual({ status: 'noBackup' });
  files = { '/Nollo Note Backup': '' };
  expect(await run()).toEqual({ status: 'noBackup' });
});

it('doesn’t take a damaged backup for an empty one', async () => {
  const root = '/Nollo Note Backup';
  files = { [root]: '', [`${root}/nollo_note_db_backup.db`]: btoa('[{"title":"Cut') };
  await expect(run()).rejects.toThrow(/JSON/);
});

it('adds nothing to somebody else’s diary', async () => {
  const root = '/Nollo Note Backup';
  files = { [root]: '', [`${root}/nollo_note_db_backup.db`]: packed([{ title: 'Noor’s' }]) };
  await database.insertNote({ title: 'Mia’s' });
  await diaryAccount.claim('mia');
  await secureStorage.set(SESSION_KEY, `head.${btoa('{"user_id":"noor"}')}.signature`);
  expect(await run()).toEqual({ status: 'keptHere' });
  expect(await database.getNotes()).toMatchObject([{ title: 'Mia’s' }]);
});
