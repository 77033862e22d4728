/** How the pool lays out a file: its name, what kind it is, then the content. */
const KIND_AT = 512;
const CONTENT_AT = 4096;
const KINDS = { database: 0x100, log: 0x80000 };
const LOG_BEGINS = [0x37, 0x7f, 0x06];

type Stored = { handle: FileSystemFileHandle; name: string; isLog: boolean };

/**
 * The pool empties files that have lost their names, which stand in their first bytes. They get them back before
 * it looks. `nameOf` gives the names that databases can have here.
 */
export async function nameFilesAgain(pool: string, nameOf: (number: number) => string): Promise<void> {
  const files = await storedFiles(pool);
  const names = new Set(files.map(({ name }) => name));
  const nameless = files.filter(({ name }) => !name.startsWith(nameOf(1)));
  // Logs last: they belong to the newest database.
  for (const { handle, isLog } of nameless.toSorted((a, b) => Number(a.isLog) - Number(b.isLog))) {
    let number = 1;
    while (names.has(nameOf(number))) number += 1;
    const name = isLog ? `${nameOf(Math.max(1, number - 1))}-wal` : nameOf(number);
    if (names.has(name)) continue;
    names.add(name);
    await writeName(handle, name, isLog ? KINDS.log : KINDS.database);
  }
}

async function storedFiles(pool: string): Promise<Stored[]> {
  const root = await navigator.storage.getDirectory();
  const own = await root.getDirectoryHandle(`.${pool}`, { create: true });
  const folder = await own.getDirectoryHandle('.opaque', { create: true });
  const files: Promise<Stored | null>[] = [];
  for await (const handle of folder.values())
    if (handle instanceof FileSystemFileHandle) files.push(look(handle));
  return (await Promise.all(files)).filter((file) => file !== null);
}

/** Nothing for a file that is free. */
async function look(handle: FileSystemFileHandle): Promise<Stored | null> {
  const file = await handle.getFile();
  if (file.size <= CONTENT_AT) return null;
  const bytesOf = async (from: number, to: number) =>
    new Uint8Array(await file.slice(from, to).arrayBuffer());
  const [head, content] = await Promise.all([bytesOf(0, KIND_AT), bytesOf(CONTENT_AT, CONTENT_AT + 3)]);
  const name = new TextDecoder().decode(head.subarray(0, Math.max(0, head.indexOf(0))));
  return { handle, name, isLog: LOG_BEGINS.every((byte, at) => content[at] === byte) };
}

async function writeName(handle: FileSystemFileHandle, name: string, kind: number) {
  const head = new Uint8Array(CONTENT_AT);
  new TextEncoder().encodeInto(name, head);
  new DataView(head.buffer).setUint32(KIND_AT, kind);
  const access = await handle.createSyncAccessHandle();
  access.write(head, { at: 0 });
  access.close();
}
