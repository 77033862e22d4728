import { randomBytes, randomInt } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { Area, Call } from './call.ts';

const LETTERS = '0123456789ABCDEFGHJKMNPQRSTVWXYZ';
const LENGTH = 6;

/** Friends who have come with a code. Devices stand for users: inviting needs no account. */
export const referrals: Area = {
  tables: `CREATE TABLE IF NOT EXISTS referral_code (
      code TEXT PRIMARY KEY, token TEXT NOT NULL, device TEXT NOT NULL UNIQUE);
    CREATE TABLE IF NOT EXISTS referral_friend (
      device TEXT PRIMARY KEY, code TEXT NOT NULL, token TEXT NOT NULL, id TEXT NOT NULL, qualified_at INTEGER)`,
  paths: {
    'POST /referrals/codes': (call) => {
      const { database } = call;
      const device = deviceOf(call);
      if (!device) return NO_DEVICE;
      const code = Array.from({ length: LENGTH }, () => LETTERS[randomInt(LETTERS.length)]).join('');
      // A device that lost the answer, or was set up anew, gets its code again.
      database.prepare('INSERT OR IGNORE INTO referral_code VALUES (?, ?, ?)').run(code, newToken(), device);
      const own = database.prepare('SELECT code, token FROM referral_code WHERE device = ?').get(device);
      return { body: own };
    },
    'POST /referrals/redeem': (call) => {
      const device = deviceOf(call);
      return device ? { body: redeem(call, device) } : NO_DEVICE;
    },
    'POST /referrals/qualify': (call) => {
      const { redemptionToken } = call.body as { redemptionToken?: unknown };
      const { changes } = call.database
        .prepare(
          'UPDATE referral_friend SET qualified_at = coalesce(qualified_at, ?) WHERE device = ? AND token = ?',
        )
        .run(Date.now(), deviceOf(call), String(redemptionToken));
      return changes > 0 ? { body: { status: 'ok' } } : { status: 403, body: { status: 'invalid_token' } };
    },
    'GET /referrals/mine': ({ database, query, headers }) => {
      const code = query.get('code');
      const token = String(headers['x-referral-token']);
      if (!database.prepare('SELECT 1 FROM referral_code WHERE code = ? AND token = ?').get(code, token))
        return { status: 403, body: { error: 'invalid_token' } };
      const joined = database
        .prepare('SELECT id, qualified_at AS qualifiedAt FROM referral_friend WHERE code = ?')
        .all(code);
      const friends = joined.filter(({ qualifiedAt }) => qualifiedAt !== null);
      return { body: { joinedCount: joined.length, friends } };
    },
  },
};

const NO_DEVICE = { status: 400, body: { error: 'no_device' } };

function deviceOf({ body }: Call): string | null {
  const { deviceHash } = (body ?? {}) as { deviceHash?: unknown };
  return typeof deviceHash === 'string' && /^[0-9a-f]{64}$/.test(deviceHash) ? deviceHash : null;
}

const newToken = () => randomBytes(32).toString('base64url');

function redeem({ database, body }: Call, device: string) {
  const { code } = body as { code: string };
  const owner = database.prepare('SELECT device FROM referral_code WHERE code = ?').get(code)?.device;
  if (!owner) return { status: 'invalid' };
  if (owner === device) return { status: 'own_code' };
  const known = friendOn(database, device);
  // The answer to an unused code may have been lost: it can be redeemed again.
  if (known && (known.code !== code || known.qualified_at !== null)) return { status: 'already_redeemed' };
  database
    .prepare('INSERT OR IGNORE INTO referral_friend VALUES (?, ?, ?, ?, NULL)')
    .run(device, code, newToken(), randomBytes(8).toString('hex'));
  return { status: 'ok', redemptionToken: friendOn(database, device)?.token };
}

const friendOn = (database: DatabaseSync, device: string) =>
  database.prepare('SELECT code, token, qualified_at FROM referral_friend WHERE device = ?').get(device);
