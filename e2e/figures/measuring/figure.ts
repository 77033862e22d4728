import type { Page } from 'playwright-core';

/** How long one thing takes, or how large it is, measured by another: so it holds on a slow computer too. */
export type Figure = {
  name: string;
  against: string;
  /** The ratio that is still good. */
  limit: number;
  /** How often it is taken, for one that takes long and is always the same. */
  rounds?: number;
  /** Does both, on the page of the device services, and gives their milliseconds or bytes. */
  take: (page: Page) => Promise<{ ms: number; againstMs: number }>;
};
