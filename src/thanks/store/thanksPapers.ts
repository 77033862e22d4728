import { AppColors } from '@/ui/theme/AppColors';
import { THEME_PAPERS } from './themePapers';
import type { ThanksNote } from './ThanksNote';
import type { ThanksPaperLook } from './ThanksPaperLook';

export type PaperTheme = 'classic' | keyof typeof THEME_PAPERS;

type Coloured = Pick<ThanksNote, 'colorToken' | 'colorSeed' | 'paletteVersion'>;

/** New notes take their paper from these lists; older ones keep theirs. */
export const THANKS_PALETTE_VERSION = 1;

/** The slips lie in glass that is nearly white: no paper may be paler. */
const PLAIN_PAPERS = new Map([
  ['blush', '#FFD6DB'],
  ['butter', '#FBE7B2'],
  ['lilac', '#D9CCF8'],
  ['mint', '#C2E9D8'],
  ['peach', '#FFDABF'],
  ['sky', '#CFE3FB'],
  ['rose', '#F9CBE0'],
  ['pear', '#DDEBB8'],
]);
const DEFAULT_TOKEN = 'blush';
const SEEDS = 1_000_000;

/** By version. */
const PLAIN_PALETTES: Readonly<Record<number, readonly string[]>> = { 1: [...PLAIN_PAPERS.keys()] };

export const newColorSeed = (): number => Math.floor(Math.random() * SEEDS);

export function colorForSeed(seed: number, version: number): string {
  const palette = PLAIN_PALETTES[version] ?? PLAIN_PALETTES[1] ?? [];
  return pick(palette, seed) ?? DEFAULT_TOKEN;
}

/** Can be read on the darkest of the plain papers, too. */
const DATE_COLOR = '#5A5169';

/** For a token that nobody knows, the default. */
export const paperColor = (token: string): string =>
  PLAIN_PAPERS.get(token) ?? PLAIN_PAPERS.get(DEFAULT_TOKEN) ?? AppColors.white;

/** Another jar gives all notes other papers, and the plain ones come back with the classic jar. */
export function paperForNote(note: Coloured, theme: PaperTheme = 'classic'): ThanksPaperLook {
  const themed = theme === 'classic' ? undefined : pick(THEME_PAPERS[theme], note.colorSeed);
  if (themed) return themed;
  const id = PLAIN_PAPERS.has(note.colorToken)
    ? note.colorToken
    : colorForSeed(note.colorSeed, note.paletteVersion);
  return { id, background: paperColor(id), textColor: AppColors.black, dateColor: DATE_COLOR };
}

/** Of several colours the deepest, which still shows behind glass. */
export const paperFill = ({ background }: ThanksPaperLook): string =>
  typeof background === 'string' ? background : (background.at(-1) ?? background[0]);

function pick<T>(list: readonly T[], seed: number): T | undefined {
  return list[Number.isFinite(seed) ? Math.abs(Math.trunc(seed)) % list.length : 0];
}
