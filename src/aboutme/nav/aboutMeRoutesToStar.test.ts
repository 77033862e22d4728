import { expect, it } from 'vitest';
import { aboutMeRoutesToStar } from './aboutMeRoutesToStar';

const sky = { key: 'sky', name: 'AboutMeSky' };
const star = (id: string) => ({
  key: `key of ${id}`,
  name: 'AboutMeStar',
  params: { starId: id, focusStarId: 'old' },
});

it.each([
  { path: [], expected: ['sky X'] },
  { path: ['A', 'B'], expected: ['sky', 'key of A', 'key of B X'] },
  { path: ['A', 'D'], expected: ['sky', 'key of A', 'new D X'] },
  { path: ['D', 'B'], expected: ['sky', 'new D', 'new B X'] },
])('keeps those open screens that also lead to $path', ({ path, expected }) => {
  const routes = aboutMeRoutesToStar([sky, star('A'), star('B'), star('C')], path, 'X');
  const summary = routes.map(({ key, params }) => {
    const id = params && 'starId' in params ? params.starId : '';
    return [key ?? `new ${id}`, params?.focusStarId].filter(Boolean).join(' ');
  });
  expect(summary).toEqual(expected);
});
