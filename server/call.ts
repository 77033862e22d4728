import type { IncomingHttpHeaders } from 'node:http';
import type { DatabaseSync } from 'node:sqlite';

export type Call = {
  /** The named pieces of the path: `id` of "/friends/:id". */
  params: Record<string, string | undefined>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** What was sent as JSON, unchecked; undefined when nothing was. */
  body: unknown;
  database: DatabaseSync;
  /** Remote switches that go before those of content/remote-config.json. */
  switches: Record<string, unknown>;
  /** This server's own address, for answers that name others of its paths. */
  address: string;
};

export type Answer = {
  status?: number;
  headers?: Record<string, string>;
  /** Bytes go out as they are, everything else as JSON. */
  body: unknown;
};

/** "GET /friends/:id" and what it answers. The first path that fits wins. */
export type Paths = Record<string, (call: Call) => Answer | Promise<Answer>>;
