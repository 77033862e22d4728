import type { Area } from '../server/call.ts';
import { startServer } from '../server/startServer.ts';

/** The maker's server, without an app. */
export const startTestServer = (options: { areas?: Area[] } = {}) =>
  startServer({ app: async () => ({ status: 404, body: null }), ...options });
