export type AttributionToken = { ok: true; token: string } | { ok: false; error: string };

/** Null is what the device doesn't tell. */
export type InstallFacts = {
  /** In milliseconds since 1970. */
  time: () => Promise<number | null>;
  /** The text that the store hands over from the link that led to the install. */
  referrer: () => Promise<string | null>;
  canGiveAttributionToken: () => boolean;
  attributionToken: () => Promise<AttributionToken>;
};
