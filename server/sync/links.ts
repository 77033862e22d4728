import type { Call } from '../call.ts';
import { isSigned, sign } from '../tokens.ts';
import type { UserCall } from '../users.ts';

type Folder = 'days' | 'files';

/** An address that nobody can guess: who has it may use it without signing in. */
export function linkTo({ database, user, address }: UserCall, folder: Folder, name: string): string {
  const words = Buffer.from(JSON.stringify([folder, user, name])).toString('base64url');
  return `${address}/sync/${folder}/${words}.${sign(database, words)}`;
}

/** Whether the call comes by such an address. */
export function isLinked({ database, params }: Pick<Call, 'database' | 'params'>): boolean {
  const [words, signature] = (params.key ?? '').split('.');
  return words !== undefined && signature !== undefined && isSigned(database, words, signature);
}

export function linked(call: Call, folder: Folder): { user: string; name: string } | null {
  if (!isLinked(call)) return null;
  const [words = ''] = (call.params.key ?? '').split('.');
  const [place, user, name]: string[] = JSON.parse(Buffer.from(words, 'base64url').toString());
  return place === folder && user && name ? { user, name } : null;
}
