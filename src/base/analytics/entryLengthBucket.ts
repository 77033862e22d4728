export function entryLengthBucket(words: number): string | null {
  if (words < 1) return null;
  if (words <= 10) return '1-10';
  if (words <= 50) return '11-50';
  if (words <= 150) return '51-150';
  return '150+';
}
