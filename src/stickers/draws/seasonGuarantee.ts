import { isRecord } from '@/data/store/json';

/** By season: whether the next draw brings one of its stickers, or has done so. */
export type SeasonGuaranteeRecord = Readonly<Record<string, 'armed' | 'spent'>>;

export const parseSeasonGuarantee = (stored: unknown): SeasonGuaranteeRecord =>
  isRecord(stored)
    ? Object.fromEntries(
        Object.entries(stored).flatMap(([season, state]) =>
          state === 'armed' || state === 'spent' ? [[season, state] as const] : [],
        ),
      )
    : {};

/** What was spent stays spent. */
export const mergeSeasonGuarantee = (
  stored: SeasonGuaranteeRecord,
  held: SeasonGuaranteeRecord,
): SeasonGuaranteeRecord =>
  Object.fromEntries(
    Object.keys({ ...stored, ...held }).map((season) => {
      const isSpent = stored[season] === 'spent' || held[season] === 'spent';
      return [season, isSpent ? 'spent' : 'armed'];
    }),
  );

/** Once a season. Gives the very same record when nothing changes. */
export const armSeasonGuarantee = (record: SeasonGuaranteeRecord, season: string): SeasonGuaranteeRecord =>
  record[season] ? record : { ...record, [season]: 'armed' };

export const spendSeasonGuarantee = (record: SeasonGuaranteeRecord, season: string): SeasonGuaranteeRecord =>
  record[season] === 'spent' ? record : { ...record, [season]: 'spent' };

export const isSeasonGuaranteeArmed = (record: SeasonGuaranteeRecord, season: string): boolean =>
  record[season] === 'armed';

/** A letter promises it only in its own season, and until it was redeemed. */
export const seasonGuaranteeOffered = (
  record: SeasonGuaranteeRecord,
  letterSeason: string,
  currentSeason: string | null,
): boolean => letterSeason === currentSeason && record[letterSeason] !== 'spent';
