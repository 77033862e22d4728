import { loadEnglish } from './language/english';

/** Loads code together with the English texts that it may need. */
export async function loadWithEnglishTexts<Code>(fetchCode: () => Promise<Code>): Promise<Code> {
  const [code] = await Promise.all([fetchCode(), loadEnglish()]);
  return code;
}
