import { englishAtStart } from '../texts/englishAtStart';
import type { English } from './english';

let texts: Partial<English> = englishAtStart;

export const englishTexts = (): Partial<English> => texts;

export async function loadEnglish(): Promise<void> {
  if (texts === englishAtStart) texts = (await import('../texts/en')).en;
}
