import { htmlToPlainText } from '@/data/body/htmlToPlainText';
import type { Language } from '@/ui/locale/language/languages';
import { getDateFnsLocale, type Locale } from '@/ui/locale/language/loadLanguage';

export type DateRange = { start: number; end: number };

/** Their words don't stand apart. */
const NO_WORD_BREAK_LANGUAGES: readonly Language[] = ['zh', 'zh-Hant', 'ja', 'ko', 'th'];
/** How far from its month a year may stand. */
const YEAR_WINDOW = 12;
const [MIN_YEAR, MAX_YEAR] = [1970, 2200];
type Month = Parameters<Locale['localize']['month']>[0];
const MONTHS: readonly Month[] = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];

export const normalizeText = (text: string): string => htmlToPlainText(text).normalize('NFKC');

export function hasWordBoundary(text: string, index: number, length: number): boolean {
  const isLetter = (at: number) => /[\p{L}\p{N}]/u.test(text.charAt(at));
  return !isLetter(index - 1) && !isLetter(index + length);
}

export function placesOf(text: string, part: string): number[] {
  const places: number[] = [];
  for (let at = text.indexOf(part); at !== -1; at = text.indexOf(part, at + 1)) places.push(at);
  return places;
}

/** The month that a question names; without a year it is the last one of that name. */
export function detectDateRange(question: string, language: Language, now: number): DateRange | null {
  const text = normalizeText(question).toLowerCase();
  const isApart = !NO_WORD_BREAK_LANGUAGES.includes(language);
  const [first] = monthNames(language)
    .flatMap(({ name, month }) =>
      placesOf(text, name)
        .filter((at) => !isApart || hasWordBoundary(text, at, name.length))
        .map((at) => ({ at, month, length: name.length })),
    )
    .toSorted((a, b) => a.at - b.at || b.length - a.length);
  if (!first) return null;
  const thisYear = new Date(now).getFullYear();
  const lastOne = new Date(thisYear, first.month, 1).getTime() > now ? thisYear - 1 : thisYear;
  const year = yearNear(text, first) ?? lastOne;
  return {
    start: new Date(year, first.month, 1).getTime(),
    end: new Date(year, first.month + 1, 1).getTime(),
  };
}

function monthNames(language: Language) {
  const { localize } = getDateFnsLocale(language);
  const names = new Map<string, Month>();
  for (const month of MONTHS)
    for (const width of ['wide', 'abbreviated'] as const) {
      const name = normalizeText(localize.month(month, { width })).toLowerCase();
      if (name.length > 1 && !names.has(name)) names.set(name, month);
    }
  return [...names].map(([name, month]) => ({ name, month }));
}

function yearNear(text: string, month: { at: number; length: number }): number | null {
  const from = Math.max(0, month.at - YEAR_WINDOW);
  const window = text.slice(from, month.at + month.length + YEAR_WINDOW);
  const years = [...window.matchAll(/(?<![0-9])[0-9]{4}(?![0-9])/g)]
    .map(({ 0: digits, index }) => ({ year: Number(digits), distance: Math.abs(from + index - month.at) }))
    .filter(({ year }) => year >= MIN_YEAR && year <= MAX_YEAR);
  return years.toSorted((a, b) => a.distance - b.distance)[0]?.year ?? null;
}
