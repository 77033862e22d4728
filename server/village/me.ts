import { isRecord } from '../../src/data/store/json.ts';
import { isVillagePrivacy } from '../../src/village/rules/privacy.ts';
import { cleanVillageName } from '../../src/village/rules/villageName.ts';
import type { Area } from '../call.ts';
import { forUser, type UserCall } from '../users.ts';
import { heartsOf } from './hearts.ts';
import { houseOf } from './house.ts';
import { settleNeighbours } from './seeds.ts';
import { findVillager, isTimeZone, newCode, newId, REFUSED, villagerTables } from './villager.ts';

export const villageMe: Area = {
  tables: villagerTables,
  paths: {
    'GET /village/me': forUser((call) => ({ body: { profile: profileOf(call) } })),
    'PUT /village/me': forUser((call) => {
      const changes = changesOf(call.body);
      if (!changes) return REFUSED;
      const { database, user } = call;
      settleNeighbours(database);
      database
        .prepare(
          "INSERT OR IGNORE INTO villager (id, user, code, privacy, time_zone) VALUES (?, ?, ?, 'friends', ?)",
        )
        .run(newId(), user, newCode(), changes.timeZone);
      database
        .prepare(
          `UPDATE villager SET time_zone = ?, name = coalesce(?, name), privacy = coalesce(?, privacy),
            heart_news = coalesce(?, heart_news), show_hearts = coalesce(?, show_hearts) WHERE user = ?`,
        )
        .run(changes.timeZone, changes.name, changes.privacy, changes.heartNews, changes.showHearts, user);
      // A house that nobody may see isn't kept.
      database
        .prepare(
          `UPDATE village_house SET house = NULL
            WHERE villager = (SELECT id FROM villager WHERE user = ? AND privacy = 'only_me')`,
        )
        .run(user);
      return { body: { profile: profileOf(call) } };
    }),
  },
};

function profileOf({ database, user }: UserCall) {
  const me = findVillager(database, 'user', user);
  return me && { ...me, likesTotal: heartsOf(database, me.id), house: houseOf(database, me.id) };
}

/** Null for what no app sends; what it leaves out stays as it is. */
function changesOf(body: unknown) {
  if (!isRecord(body) || !isTimeZone(body.timeZone)) return null;
  const { timeZone, privacy } = body;
  const name = typeof body.name === 'string' ? cleanVillageName(body.name) : null;
  if (body.name !== undefined && name === null) return null;
  if (privacy !== undefined && !isVillagePrivacy(privacy)) return null;
  const flag = (value: unknown) => (typeof value === 'boolean' ? Number(value) : null);
  const [heartNews, showHearts] = [flag(body.heartNews), flag(body.showHearts)];
  return { timeZone, name, privacy: privacy ?? null, heartNews, showHearts };
}
