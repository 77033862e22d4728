import type { Area } from '../call.ts';
import { forVillager } from './villager.ts';

const KEPT_MS = 7 * 86_400_000;
const BLOCKED = 'SELECT blocked FROM village_block WHERE villager = ?';

export const villageInbox: Area = {
  paths: {
    'GET /village/inbox': forVillager(({ database, me }) => {
      const since = Date.now() - KEPT_MS;
      const feelings = database
        .prepare(
          `SELECT id, sender AS "from", feeling, at, replied_with AS repliedWith, reply_to AS replyTo
            FROM village_feeling JOIN village_friend ON villager = receiver AND friend = sender
            WHERE receiver = ? AND at > ? ORDER BY at`,
        )
        .all(me.id, since);
      // A present is paid for: it stays until it is answered, also when the friendship has ended. That of somebody
      // blocked waits out of sight.
      const gifts = database
        .prepare(
          `SELECT id, sender AS "from", item, price, source, paper, ribbon, card, at, state FROM village_gift
            WHERE receiver = ? AND reply IS NULL AND sender NOT IN (${BLOCKED}) ORDER BY at`,
        )
        .all(me.id, me.id);
      const replies = database
        .prepare(
          `SELECT id AS giftId, receiver AS "from", reply, replied_at AS at FROM village_gift
            WHERE sender = ? AND replied_at > ? AND receiver NOT IN (${BLOCKED}) ORDER BY replied_at`,
        )
        .all(me.id, since, me.id);
      return { body: { feelings, gifts, replies } };
    }),
  },
};
