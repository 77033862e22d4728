import type { Figure } from '../measuring/figure.ts';

export const codeAtStart: Figure = {
  name: 'the code loaded before the first screen, compressed',
  against: '900 kB',
  limit: 1,
  async take(page) {
    await page.goto('/');
    await page.getByTestId('journal-search').waitFor();
    const bytes = await page.evaluate(async () => {
      const shownAt = performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? Infinity;
      const scripts = performance
        .getEntriesByType('resource')
        .filter(({ name, startTime }) => name.endsWith('.js') && startTime < shownAt);
      const sizes = scripts.map(async ({ name }) => {
        const { body } = await fetch(name);
        return (await new Response(body?.pipeThrough(new CompressionStream('gzip'))).arrayBuffer())
          .byteLength;
      });
      return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
    });
    return { ms: bytes, againstMs: 900_000 };
  },
};
