import type { Figure } from './figure.ts';

export const printingRecap: Figure = {
  name: 'a page of a month’s book of 300 pages',
  against: 'one of 30',
  limit: 1.3,
  rounds: 1,
  take: (page) =>
    page.evaluate(async () => ({
      againstMs: await bench.printRecapBook(26),
      ms: await bench.printRecapBook(296),
    })),
};
