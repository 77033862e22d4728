import { letters } from '../pixels.ts';

export const treasures = letters(`
  @key
  .kkkk......
  kggggkkkkkk
  kgkkggggggk
  kgkkgggGgGk
  kggggkkgkgk
  .kkkk..k.k.

  @marble
  ..kkkk..
  .kqwqqk.
  kqwqqqqk
  kqqwwqqk
  kqqqqwqk
  kqwwqqQk
  .kqqqQk.
  ..kkkk..
`);
