import { isRecord } from '../src/data/store/json.ts';
import type { Area } from './call.ts';
import { REFUSED } from './village/villager.ts';

/** Nobody but a device knows its push token: with it, pushes can also be ended by a device that is signed out. */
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
