import type { Area } from '../call.ts';
import { forVillager } from './villager.ts';

const KEPT_MS = 7 * 86_400_000;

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
      // A present is paid for: it stays until it is answered, also when the friendship has ended.
      const gifts = database
        .prepare(
          `SELECT id, sender AS "from", item, price, source, paper, ribbon, card, at, state FROM village_gift
            WHERE receiver = ? AND reply IS NULL ORDER BY at`,
        )
        .all(me.id);
      const replies = database
        .prepare(
          `SELECT id AS giftId, receiver AS "from", reply, replied_at AS at FROM village_gift
            WHERE sender = ? AND replied_at > ? ORDER BY replied_at`,
        )
        .all(me.id, since);
      return { body: { feelings, gifts, replies } };
    }),
  },
};
