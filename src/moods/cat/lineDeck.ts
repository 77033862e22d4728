import { sameMoodInsightFlags } from '@/moods/insights/computeMoodInsightFlags';
import { freshestFirst } from './bandRecord';
import { isHardTime, resolveNolloState, needsCompany, type BandContext } from './BandContext';
import { collectDeckLines, type LineTexts } from './deckLines';
import type { BandLine } from './linePools';
import { shuffle, shuffleAvoidingRepeat, type Random } from './shuffle';

type Mood = Pick<BandContext, 'passSeasonPool' | 'moodInsights'> & {
  state: string;
  isHard: boolean;
  hidesStreak: boolean;
};

/** Shuffled lines, of which none comes twice before all were said. */
export type LineDeck = { madeFor: Mood; locale: string; cards: readonly BandLine[]; cursor: number };

type Options = LineTexts & { locale: string; random: Random };

export function createDeck(context: BandContext, { random, locale, ...texts }: Options): LineDeck {
  const lines = shuffle(collectDeckLines(context, texts), random);
  const cards = freshestFirst(lines, context.record);
  // After a heavy day the cat sits down first.
  const company = needsCompany(context) && cards.find(({ poolId }) => poolId === 'heavyMoodYesterday');
  return {
    madeFor: moodOf(context),
    locale,
    cards: company ? [company, ...cards.filter((card) => card !== company)] : cards,
    cursor: 0,
  };
}

/** Whether its lines still suit the day. */
export function suitsDeck({ madeFor, locale }: LineDeck, context: BandContext, now: string): boolean {
  const { moodInsights, ...mood } = moodOf(context);
  return (
    locale === now &&
    madeFor.state === mood.state &&
    madeFor.isHard === mood.isHard &&
    madeFor.hidesStreak === mood.hidesStreak &&
    madeFor.passSeasonPool === mood.passSeasonPool &&
    sameMoodInsightFlags(madeFor.moodInsights, moodInsights)
  );
}

export function drawFromDeck(deck: LineDeck, random: Random): { line: BandLine | null; deck: LineDeck } {
  const { cards, cursor } = deck;
  const said = cards[cursor - 1];
  const next =
    cursor < cards.length
      ? deck
      : {
          ...deck,
          cursor: 0,
          cards: shuffleAvoidingRepeat(cards, ({ lineId }) => lineId === said?.lineId, random),
        };
  const line = next.cards[next.cursor];
  return line ? { line, deck: { ...next, cursor: next.cursor + 1 } } : { line: null, deck };
}

const moodOf = (context: BandContext): Mood => ({
  state: resolveNolloState(context),
  isHard: isHardTime(context),
  hidesStreak: context.streak === null,
  passSeasonPool: context.passSeasonPool,
  moodInsights: context.moodInsights,
});
