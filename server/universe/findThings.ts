import { readFile } from 'node:fs/promises';

export type Thing = { name: string; type: 'person' | 'place' | 'object' };

/** What people write of in one language, parted by "|". */
type Words = Record<Thing['type'], string> & {
  /** Before a name they tell of a place. */
  in: string;
  /** With a capital, but no names. */
  never: string;
};

const TYPES = ['person', 'place', 'object'] as const;

/** Languages whose words don't stand apart or carry endings. */
const RUN_TOGETHER = ['zh', 'zh-Hant', 'ja', 'th', 'ko'];
/** Languages in which a capital inside a sentence means a name. */
const NAMES_BY_CAPITALS = ['en', 'es', 'fr', 'it', 'pt', 'id', 'tr', 'ru'];

const NAME = /\p{Lu}[\p{Ll}\p{M}’'-]+(?: \p{Lu}[\p{Ll}\p{M}’'-]+)*/gu;

/** Finds people, places and things in sentences; names that are known are found at their beginning, too. */
export async function thingFinder(language: string, known: readonly string[]) {
  const all: Record<string, Words> = JSON.parse(
    await readFile(new URL('things.json', import.meta.url), 'utf8'),
  );
  const spoken = all[language] ? language : 'en';
  const words = all[spoken];
  if (!words) throw new Error('No words to look for');
  const [before, after] = RUN_TOGETHER.includes(spoken) ? ['', ''] : ['(?<!\\p{L})', '(?!\\p{L})'];
  const never = new Set(words.never.split('|'));
  const isPlace = new RegExp(`(?<!\\p{L})(?:${words.in || '(?!)'}) $`, 'iu');

  return (sentence: string): Thing[] => {
    const everyday = TYPES.flatMap((type) =>
      [...sentence.matchAll(new RegExp(`${before}(?:${words[type]})${after}`, 'giu'))].map(([word]) => ({
        name: word.charAt(0).toUpperCase() + word.slice(1),
        type,
      })),
    );
    const names = NAMES_BY_CAPITALS.includes(spoken) ? [...sentence.matchAll(NAME)] : [];
    const found = names.flatMap(({ 0: name, index }): Thing[] => {
      const isSure = index > 0 && !/[“"«(]$/.test(sentence.slice(0, index));
      if (never.has(name) || !(isSure || known.includes(name))) return [];
      return [{ name, type: isPlace.test(sentence.slice(0, index)) ? 'place' : 'person' }];
    });
    const isNew = ({ name }: Thing) =>
      !everyday.some((thing) => thing.name.toLowerCase() === name.toLowerCase());
    return [...found.filter(isNew), ...everyday];
  };
}
