import type { DatabaseSync } from 'node:sqlite';
import type { Area } from '../call.ts';
import { makeToken, readToken } from '../tokens.ts';

const GOOGLE = 'google.com';
const AN_HOUR_S = 3600;

/** Accounts that can sign in on this computer, where no real one is needed. */
const TEST_ACCOUNTS = [
  { id: 'mia', name: 'Mia Winter', email: 'mia@example.com' },
  { id: 'noor', name: 'Noor Haddad', email: 'noor@example.com' },
  { id: 'leo', name: 'Leo Park', email: 'leo@example.com' },
];

/** Stands in for the services that know the users: one tells who somebody is, the other signs them in. */
export const signIn: Area = {
  paths: {
    'GET /sign-in/accounts': ({ database }) => {
      const exp = Math.floor(Date.now() / 1000) + AN_HOUR_S;
      const accounts = TEST_ACCOUNTS.map((account) => ({
        ...account,
        idToken: makeToken(database, { sub: account.id, exp }),
      }));
      return { body: { accounts } };
    },
    'POST /sign-in': ({ database, body }) => {
      const { provider, idToken } = body as { provider: string; idToken: string };
      const id = provider === 'google' ? userOfIdToken(database, idToken) : null;
      if (!id) return { status: 401, body: { error: 'invalid_credential' } };
      const firebase = { sign_in_provider: GOOGLE, identities: { [GOOGLE]: [id] } };
      return { body: { token: makeToken(database, { user_id: id, firebase }) } };
    },
  },
};

export function userOfIdToken(database: DatabaseSync, idToken: string): string | null {
  const { sub, exp } = readToken(database, idToken) ?? {};
  return typeof sub === 'string' && Number(exp) * 1000 > Date.now() ? sub : null;
}
