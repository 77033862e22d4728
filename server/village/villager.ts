import { randomBytes, randomInt } from 'node:crypto';
import type { DatabaseSync, SQLInputValue } from 'node:sqlite';
import type { VillagePrivacy } from '../../src/village/rules/privacy.ts';
import type { Answer, Call, Handler } from '../call.ts';
import { forUser } from '../users.ts';

const LETTERS = '0123456789ABCDEFGHJKMNPQRSTVWXYZ';

/** A house's inhabitant. Friends learn the id, strangers only that of the house. */
export type Villager = {
  id: string;
  code: string;
  /** Null until the house has one; before that, nobody sees it. */
  name: string | null;
  privacy: VillagePrivacy;
  heartNews: boolean;
  showHearts: boolean;
  timeZone: string;
};

export type VillageCall = Call & { me: Villager };

/** A villager who moves out takes all along; presents and hearts that others have got stay with them. */
export const villagerTables = `
  CREATE TABLE IF NOT EXISTS villager (
    id TEXT PRIMARY KEY, user TEXT NOT NULL UNIQUE, code TEXT NOT NULL UNIQUE, name TEXT, privacy TEXT NOT NULL,
    heart_news INTEGER NOT NULL DEFAULT 1, show_hearts INTEGER NOT NULL DEFAULT 1, time_zone TEXT NOT NULL,
    device TEXT);
  CREATE TRIGGER IF NOT EXISTS villager_gone AFTER DELETE ON villager BEGIN
    DELETE FROM village_house WHERE villager = OLD.id;
    DELETE FROM village_device WHERE villager = OLD.id;
    DELETE FROM village_friend WHERE OLD.id IN (villager, friend);
    DELETE FROM village_block WHERE OLD.id IN (villager, blocked);
    DELETE FROM village_feeling WHERE OLD.id IN (sender, receiver);
    DELETE FROM village_gift WHERE receiver = OLD.id;
  END`;

/** A path for those who have a place in the village. */
export const forVillager = (answer: Handler<VillageCall>): Handler =>
  forUser((call) => {
    const me = findVillager(call.database, 'user', call.user);
    return me ? answer({ ...call, me }) : { status: 403, body: { error: 'no_profile' } };
  });

export function findVillager(
  database: DatabaseSync,
  by: 'id' | 'user' | 'code',
  value: SQLInputValue,
): Villager | null {
  const row = database.prepare(`SELECT * FROM villager WHERE ${by} = ?`).get(value);
  if (!row) return null;
  return {
    id: String(row.id),
    code: String(row.code),
    name: row.name === null ? null : String(row.name),
    privacy: row.privacy as VillagePrivacy,
    heartNews: row.heart_news === 1,
    showHearts: row.show_hearts === 1,
    timeZone: String(row.time_zone),
  };
}

export const newId = (): string => randomBytes(12).toString('hex');

export function newCode(): string {
  const half = () => Array.from({ length: 4 }, () => LETTERS[randomInt(LETTERS.length)]).join('');
  return `${half()}-${half()}`;
}

/** The day it is for a villager now. */
export const todayOf = ({ timeZone }: Pick<Villager, 'timeZone'>): string =>
  new Intl.DateTimeFormat('en-CA', { timeZone, dateStyle: 'short' }).format(Date.now());

export function isTimeZone(timeZone: unknown): timeZone is string {
  try {
    return typeof timeZone === 'string' && Boolean(new Intl.DateTimeFormat('en', { timeZone }));
  } catch {
    return false;
  }
}

export const REFUSED: Answer = { status: 400, body: { error: 'invalid_request' } };
