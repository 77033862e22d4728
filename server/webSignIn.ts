import { randomBytes } from 'node:crypto';
import type { Area, Call } from './call.ts';
import { forUser, type UserCall } from './users.ts';

const MINUTES = 5;

/** Lets a signed-in phone sign in a computer. */
export const webSignIn: Area = {
  tables: `CREATE TABLE IF NOT EXISTS web_sign_in (
    code TEXT PRIMARY KEY, browser TEXT, os TEXT, expires_at INTEGER NOT NULL, answer TEXT)`,
  paths: {
    /** Stands in for the computer that shows the code. */
    'POST /web-sign-in/codes': ({ database, body }) => {
      const { browser = null, os = null } = (body ?? {}) as { browser?: string; os?: string };
      const code = randomBytes(32).toString('base64url');
      const expiresAt = Date.now() + MINUTES * 60_000;
      database.prepare('INSERT INTO web_sign_in VALUES (?, ?, ?, ?, NULL)').run(code, browser, os, expiresAt);
      return { body: { code } };
    },
    'POST /web-sign-in/look': forUser((call) => {
      const found = find(call);
      if ('status' in found) return { body: found };
      return { body: { status: 'waiting', browser: found.browser, os: found.os, place: null } };
    }),
    'POST /web-sign-in/approve': forUser((call) => answer(call, 'approved')),
    'POST /web-sign-in/cancel': forUser((call) => answer(call, 'cancelled')),
  },
};

const codeOf = ({ body }: Call) => String((body as { code: unknown }).code);

function find(call: Call) {
  const found = call.database.prepare('SELECT * FROM web_sign_in WHERE code = ?').get(codeOf(call));
  if (!found) return { status: 'not_found' };
  if (found.answer !== null) return { status: 'used' };
  if (Number(found.expires_at) < Date.now()) return { status: 'expired' };
  return { browser: found.browser, os: found.os };
}

function answer(call: UserCall, status: 'approved' | 'cancelled') {
  const { database, user } = call;
  const given = `${status} by ${user}`;
  const code = codeOf(call);
  // The same answer may come again when word of its arrival was lost.
  const isAgain = database
    .prepare('SELECT 1 FROM web_sign_in WHERE code = ? AND answer = ?')
    .get(code, given);
  const found = find(call);
  if ('status' in found && !isAgain) return { body: found };
  database.prepare('UPDATE web_sign_in SET answer = ? WHERE code = ?').run(given, code);
  return { body: { status } };
}
