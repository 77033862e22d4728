import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { Answer, Call, Handler } from './call.ts';

const base64url = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** Stands in for the sign-in service: this token signs the user in, at this server only. */
export function tokenFor(database: DatabaseSync, user: string): string {
  const words = `${base64url({ alg: 'HS256', typ: 'JWT' })}.${base64url({ user_id: user })}`;
  return `${words}.${sign(database, words)}`;
}

export type UserCall = Call & { user: string };

/** A path for signed-in users only; the others are told why they are turned away. */
export const forUser =
  (answer: Handler<UserCall>): Handler =>
  (call) => {
    const found = findUser(call);
    return 'user' in found ? answer({ ...call, ...found }) : found;
  };

function findUser({ headers, database }: Call): { user: string } | Answer {
  const token = /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1];
  const [head, payload, signature, ...more] = token?.split('.') ?? [];
  // Old versions sent the bare id of their user, which anybody could.
  if (head && !payload) return { status: 401, body: { error: 'legacy_auth_retired' } };
  if (!payload || !signature || more.length > 0 || !isSigned(database, `${head}.${payload}`, signature))
    return { status: 401, body: { error: 'unknown_token' } };
  const { user_id: user }: { user_id: string } = JSON.parse(Buffer.from(payload, 'base64url').toString());
  return { user };
}

export function isSigned(database: DatabaseSync, words: string, signature: string): boolean {
  const [given, right] = [Buffer.from(signature), Buffer.from(sign(database, words))];
  return given.length === right.length && timingSafeEqual(given, right);
}

export const sign = (database: DatabaseSync, words: string) =>
  createHmac('sha256', secretOf(database)).update(words).digest('base64url');

/** Made once for each folder of data. */
function secretOf(database: DatabaseSync): string {
  database.exec(
    'CREATE TABLE IF NOT EXISTS server_secret (id INTEGER PRIMARY KEY CHECK (id = 1), secret TEXT)',
  );
  database
    .prepare('INSERT OR IGNORE INTO server_secret VALUES (1, ?)')
    .run(randomBytes(32).toString('base64url'));
  return String(database.prepare('SELECT secret FROM server_secret').get()?.secret);
}
