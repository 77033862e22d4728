import type { DatabaseSync } from 'node:sqlite';

/** All hearts that a house has received, from friends and strangers. */
export const heartsOf = (database: DatabaseSync, villager: string): number =>
  Number(
    database
      .prepare(
        `SELECT (SELECT count(*) FROM village_like WHERE liked = ?) +
          (SELECT count(*) FROM village_act WHERE friend = ? AND kind = 'heart') AS hearts`,
      )
      .get(villager, villager)?.hearts,
  );
