import { isFiniteNumber, isRecord, isText } from '../../src/data/store/json.ts';
import type { Area } from '../call.ts';
import { forAllowance } from './allowance.ts';

/** So many pairs are compared in one call. */
const PAIRS_AT_ONCE = 100_000;

type Star = { id: string; type: string; name: string; aliases: string[]; mentionCount: number };

/** Finds stars that have one name in several forms. In the place of this area, a model answers in the same form. */
export const sweep: Area = {
  paths: {
    'POST /merge-sweep': forAllowance('sweep', ({ body }) => {
      if (!isRecord(body) || !Array.isArray(body.stars)) return null;
      const stars = body.stars.filter(isStar).map((star) => ({ star, names: namesOf(star) }));
      const from = isFiniteNumber(body.offset) ? body.offset : 0;
      const until = Math.min(from + PAIRS_AT_ONCE, (stars.length * (stars.length - 1)) / 2);
      const startedAt = Date.now();
      const suggestions = [];
      let pair = 0;
      for (const [at, one] of stars.entries())
        for (const other of stars.slice(at + 1)) {
          const same = pair >= from && pair < until && howSame(one, other);
          pair += 1;
          if (!same) continue;
          const [keep, merge] = [one.star, other.star].toSorted((a, b) => b.mentionCount - a.mentionCount);
          if (!keep || !merge) continue;
          const basis = { label: same.label };
          const pairing = { keepId: keep.id, mergeId: merge.id, score: same.score };
          suggestions.push({ ...pairing, suggested: true, basis, via: 'names' });
        }
      return {
        suggestions,
        stats: {
          pairsScored: Math.max(0, until - from),
          pairsBlocked: 0,
          suggestedCount: suggestions.length,
          failedPairs: 0,
          truncated: false,
          latencyMs: Date.now() - startedAt,
          nextOffset: until < pair ? until : null,
        },
        usage: { vendor: 'local' },
      };
    }),
  },
};

const isStar = (star: unknown): star is Star =>
  isRecord(star) &&
  [star.id, star.type, star.name].every((text) => isText(text)) &&
  Array.isArray(star.aliases) &&
  isFiniteNumber(star.mentionCount);

type Names = { plain: string[]; sounds: string[]; words: string[] };

function namesOf({ name, aliases }: Star): Names {
  const plain = [name, ...aliases.filter((alias) => isText(alias))].map(plainOf);
  return { plain, sounds: plain.map(soundOf), words: plainOf(name).split(' ') };
}

/** Without marks and capitals. */
const plainOf = (name: string) =>
  name
    .normalize('NFKD')
    .replace(/(?<=\p{Script=Latin})\p{M}/gu, '')
    .toLowerCase()
    .trim();

/** "Hannah" as "Hana", "Sophia" as "Sofia". */
const soundOf = (name: string) =>
  name
    .replaceAll('ph', 'f')
    .replace(/(?<=[a-z])h/g, '')
    .replace(/([a-z])\1/g, '$1');

function howSame(one: { star: Star; names: Names }, other: { star: Star; names: Names }) {
  const share = (a: string[], b: string[]) => a.some((name) => b.includes(name));
  if (share(one.names.plain, other.names.plain)) return { score: 0.95, label: 'same name' };
  if (one.star.type !== other.star.type || one.star.type === 'object') return null;
  if (share(one.names.sounds, other.names.sounds)) return { score: 0.8, label: 'same sound' };
  // "Jun" is "Jun Park", where there is no second one.
  const [short, long] = [one.names.words, other.names.words].toSorted((a, b) => a.length - b.length);
  const isShort = short?.length === 1 && (long?.length ?? 0) > 1 && short[0] === long?.[0];
  return isShort ? { score: 0.7, label: 'short name' } : null;
}
