import { loadEnglish } from './language/english';

/** Code that comes late finds all its texts. */
export async function withTexts<Code>(fetchCode: () => Promise<Code>): Promise<Code> {
  const [code] = await Promise.all([fetchCode(), loadEnglish()]);
  return code;
}
