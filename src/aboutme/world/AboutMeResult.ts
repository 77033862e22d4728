/** What became of a change: refusals are answers, not errors. */
export type AboutMeResult<T> = { ok: true; value: T } | { ok: false; reason: AboutMeRefusal };

export type AboutMeRefusal =
  /** No words are left. */
  | 'blank'
  /** The star or its group is gone, or the colour is none. */
  | 'missing'
  | 'builtIn'
  /** Stars inside others can't be nested any deeper. */
  | 'tooDeep'
  /** Only neighbours can be linked. */
  | 'apart';

export const done = <T>(value: T): { ok: true; value: T } => ({ ok: true, value });
export const refused = (reason: AboutMeRefusal): { ok: false; reason: AboutMeRefusal } => ({
  ok: false,
  reason,
});
