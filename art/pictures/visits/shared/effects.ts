import { letters } from '../pixels.ts';

/** They rise above all friends. */
export const effects = letters(`
  @fx-heart
  .kk.kk.
  kuukuuk
  kuwuurk
  .kuurk.
  ..krk..
  ...k...

  @fx-sparkle
  ..h..
  ..g..
  hgwgh
  ..g..
  ..h..

  @fx-zzz
  ....vvvvv
  .......v.
  ......v..
  .....v...
  ....vvvvv
  vvv......
  .v.......
  vvv......

  @fx-paw
  v..v
  ..v.
  .vv.
  .vv.
`);

/** What a paw leaves behind, in the colour of its fur. */
export const print = letters(`
  @print
  .f.f
  f...
  .fff
  .ff.
`).print;
