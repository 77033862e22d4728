/** Languages whose words don't stand apart, or begin with others. */
const RUN_TOGETHER = ['zh', 'zh-Hant', 'ja', 'th', 'ar'];

/** Tells whether a text holds one of some words, parted by "|"; "rain*" also stands for "rainy". */
export function wordsMatcher(text: string, language: string): (words: string) => boolean {
  const [before, after] = RUN_TOGETHER.includes(language) ? ['', ''] : ['(?<!\\p{L})', '(?!\\p{L})'];
  return (words) => {
    const patterns = words.split('|').map((word) => (word.endsWith('*') ? word.slice(0, -1) : word + after));
    return new RegExp(`${before}(?:${patterns.join('|')})`, 'iu').test(text);
  };
}
