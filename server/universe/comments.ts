import { readFile } from 'node:fs/promises';
import { isFiniteNumber, isRecord, isText } from '../../src/data/store/json.ts';
import { getBucketFromMoodId } from '../../src/moods/words/moodWords.ts';
import type { Area } from '../call.ts';
import { forAllowance } from './allowance.ts';
import { wordsMatcher } from './wordsMatcher.ts';

/** What the cat says in one language. Words that make it say so are parted by "|". */
type Lines = {
  hard: string;
  heavy: string[];
  quiet: string[];
  bright: string[];
  about: Record<string, string[]>;
};

/** Comments written by hand. In the place of this area, a model answers in the same form. */
export const comments: Area = {
  paths: {
    'POST /comment': forAllowance('comment', async ({ body }) => {
      const entry = isRecord(body) && isRecord(body.entry) ? body.entry : {};
      if (!isRecord(body) || !isText(entry.text)) return null;
      // Nothing to say to a list of numbers.
      if (!/\p{L}/u.test(entry.text)) return { abstain: true };
      const mood = isFiniteNumber(entry.moodStickerId) ? getBucketFromMoodId(entry.moodStickerId) : undefined;
      return { comment: await commentOn(entry.text, mood, String(body.locale)) };
    }),
  },
};

async function commentOn(text: string, mood: string | undefined, language: string) {
  const all: Record<string, Lines> = JSON.parse(
    await readFile(new URL('comments.json', import.meta.url), 'utf8'),
  );
  const spoken = all[language] ? language : 'en';
  const lines = all[spoken];
  if (!lines) throw new Error('The cat has nothing to say');
  const mentions = wordsMatcher(text, spoken);
  // On a hard day nobody wants to hear about cake.
  if (mood === 'heavy' || mentions(lines.hard)) return { body: pick(lines.heavy, text), tone: 'gentle' };
  const subjects = Object.entries(lines.about).flatMap(([words, said]) => (mentions(words) ? said : []));
  const fitting = subjects.length > 0 ? subjects : mood === 'positive' ? lines.bright : lines.quiet;
  return { body: pick(fitting, text), tone: 'warm' };
}

/** The same for the same text. */
function pick(lines: readonly string[], text: string) {
  const sum = Array.from(text).reduce(
    (so, letter) => (so * 31 + (letter.codePointAt(0) ?? 0)) % 1_000_003,
    7,
  );
  return lines[sum % lines.length];
}
