import { isRecord } from '../src/data/store/json.ts';
import type { Area } from './call.ts';
import { REFUSED } from './village/villager.ts';

/** A push token is known to its device alone: with it, a device that is signed out can end its pushes, too. */
export const pushes: Area = {
  paths: {
    'POST /pushes/end'({ body, database }) {
      const { token } = isRecord(body) ? body : {};
      if (typeof token !== 'string') return REFUSED;
      for (const table of ['sync_device', 'village_device'])
        database.prepare(`DELETE FROM ${table} WHERE token = ?`).run(token);
      return { body: { status: 'ok' } };
    },
  },
};
