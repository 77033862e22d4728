const CJK = /[\u3040-\u30FF\u3400-\u4DBF\u4E00-\u9FFF\uF900-\uFAFF]/u;
const THAI = /[\u0E00-\u0E7F]/u;
const LETTER = /[\p{L}\p{N}]/u;

/** Languages without spaces between words count by their characters. */
export function estimateWordCount(text: string | null | undefined): number {
  return (text ?? '')
    .split(/\s+/)
    .map(wordsIn)
    .reduce((total, words) => total + words, 0);
}

function wordsIn(part: string): number {
  let cjk = 0;
  let thai = 0;
  let hasWord = 0;
  for (const character of part) {
    if (CJK.test(character)) cjk += 1;
    else if (THAI.test(character)) thai += 1;
    else if (LETTER.test(character)) hasWord = 1;
  }
  const spaceless = cjk * 0.5 + thai / 5;
  return hasWord + (spaceless > 0 ? Math.max(1, Math.round(spaceless)) : 0);
}
