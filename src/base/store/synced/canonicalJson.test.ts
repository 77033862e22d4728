import { expect, it } from 'vitest';
import { canonicalJson } from './canonicalJson';

it('returns the same text whatever the order of the keys', () => {
  expect(canonicalJson({ b: 1, a: undefined, c: [undefined, 2] })).toBe('{"b":1,"c":[null,2]}');
  expect(canonicalJson({ c: [undefined, 2], b: 1 })).toBe('{"b":1,"c":[null,2]}');
  expect(canonicalJson([Number.POSITIVE_INFINITY, 'a "b"', null])).toBe('[null,"a \\"b\\"",null]');
});
