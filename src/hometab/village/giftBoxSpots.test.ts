import { expect, it } from 'vitest';
import { giftBoxSpots } from './giftBoxSpots';

it('leaves presents where they are when one of them is opened', () => {
  const place = (...ids: string[]) => giftBoxSpots([], ids, { halfWidth: 0.05, height: 0.1 });
  const before = place('a', 'b', 'c');
  const after = place('b', 'c', 'new');
  expect(['b', 'c', 'new'].map((id) => after.get(id))).toEqual(['b', 'c', 'a'].map((id) => before.get(id)));
});
