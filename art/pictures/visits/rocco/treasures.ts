import { parseDrawings } from '../pixels.ts';

const underTheBench = parseDrawings(`
  @key
  .kkkk......
  kwgggkkkkkk
  kgkkggggggk
  kgkkgGgGgGk
  kgGGgkkgkgk
  .kkkk..k.k.

  @marble
  ..kkkk..
  .kqwqqk.
  kqwqqqqk
  kqqwwqqk
  kqqqqwqk
  kqwwqqQk
  .kqqQQk.
  ..kkkk..

  @button
  ..kkkk.v
  .khhhhkv
  khnhhnhk
  khhvvhhk
  khhvvhHk
  khnhhnHk
  .khHHHk.
  ..kkkk..

  @bottle-cap
  ..k.k.k..
  .krkrkrk.
  krrrrrrrk
  .krererk.
  kreeeeerk
  .kreeerk.
  krrrerrRk
  .kRkRkRk.
  ..k.k.k..

  @odd-sock
  .kkkkk...
  .kmmmk...
  .keeek...
  .kmmmk...
  .keeek...
  .kmmMk...
  .kmmmkkk.
  .kmmmmvvk
  kvvmmmvvk
  kvvmMMvVk
  .kkkkkkk.

  @paper-clip-heart
  .vvv..vvv.
  v...vv...v
  v.vv.....v
  v.v......v
  .v.v....v.
  ..v.v..v..
  ...v..v...
  ....vv....
`);

const bottomOfTheBag = parseDrawings(`
  @hair-tie
  ..kk.kk.r
  .krrkrrkr
  krR...Rrk
  krr...rrk
  krR...RRk
  .kRRkRRk.
  ..kk.kk..

  @lonely-earring
  ..gg..
  .g..g.
  ....g.
  ...g..
  ..kk..
  .kvvk.
  kwvvvk
  kvvvVk
  kvvVVk
  .kkkk.

  @pen-cap
  ....kkkkkk.
  .kkkyyyyyqk
  knqqkkkkqqk
  knwqqqqQqQk
  .kkkkkkkkk.

  @fuzzy-mint
  t.kkkkk..
  .kmmwwmk.
  kmwmmmwmk
  kmwmwmwmk
  kmmwwmmMk
  kmmmmwMMk
  .kMwwMMk.
  ..kkkkk.t

  @lip-balm
  ...kk
  ..kek
  .keek
  .keek
  kkkkk
  kiiik
  kwrrk
  krrRk
  krrRk
  krrRk
  kkkkk

  @earphone-knot
  ...tttt.....
  ..t....ttt..
  .t..ttt...t.
  .t.t...t..t.
  ..t.tt.t.t..
  ..tt..tt.kk.
  .kk.tt..kwlk
  kwlk....kllk
  kllk.....kk.
  .kk.........
`);

const behindTheSofa = parseDrawings(`
  @domino
  .kkkkk.
  kwwwwwk
  kwnwwWk
  kwwnwWk
  kwwwnWk
  ktttttk
  kwwwwWk
  kwnwwWk
  kwwwwWk
  kwwwnWk
  .kkkkk.

  @lucky-popcorn
  ..kkk.kk..
  .kweekeek.
  kweebeeeek
  keebeewebk
  .keeebeek.
  kebeeebeek
  keeebeeeEk
  .kkeoOeEk.
  ...kkkkk..

  @jigsaw-corner
  kkkkkkkk..
  kywyyyyk..
  kyyyyyyk..
  kyyyyyykk.
  kyyyyyyyyk
  kyyyyyyyYk
  kyyyyyykk.
  kyykkyYk..
  kyk..kYk..
  kkk..kkk..

  @toy-wheel
  ..kkk....
  .knnnk...
  knggwnk..
  kngkgnkti
  kngGgNk..
  .knNNk...
  ..kkk....

  @guitar-pick
  .kkkkkk.
  kvlvvvvk
  kvvlvvvk
  kvvvlvVk
  kvlvvvVk
  .kvlvVk.
  .kvvVVk.
  ..kvVk..
  ...kk...

  @lost-remote
  .kkkk.
  ktttTk
  ktrrTk
  ktttTk
  kwtwTk
  ktttTk
  kwtwTk
  ktttTk
  kwtwTk
  ktTTTk
  .kkkk.
`);

const coatPockets = parseDrawings(`
  @faraway-coin
  .kkkkkk.
  kghghghk
  khwggggk
  kgg..ghk
  khg..ggk
  kggggGhk
  khGhGhGk
  .kkkkkk.

  @lint-ball
  ..k.kkk.r
  .kikiiikr
  kiiitiirk
  .kitiiitk
  kiiiiyiik
  kitiyiIik
  ykiiIiIk.
  y.kkk.kk.

  @chalk-stub
  ..kkkkkkk
  .kwuuuuUk
  kuuuuuUUk
  kkkkkkkkk
  u.u......

  @sunglasses-lens
  ..gggggg..
  .gppppwpg.
  gpppplpppg
  kppplwppPk
  kpplwppPPk
  .kppppPPk.
  ..kkkkkk..

  @ring-pull
  ..kkk..
  .kwitk.
  kwi.itk
  ki...tk
  ki...tk
  kiitTTk
  .kikTk.
  .kitTk.
  .kitTk.
  ..kkk..

  @pocket-dinosaur
  .kkk........
  kaaak.......
  kaaaak......
  .kkaak......
  ..kaakkkk.k.
  ..kagagagkak
  ..kaaaaaaaAk
  ..kaaaaaaAk.
  ..kaAkkaAk..
  ..kkk..kkk..
`);

const theGoodDrawer = parseDrawings(`
  @silver-spoon
  .kkkk.......
  kiwiIkkkkkk.
  kwiiiIiiiiIk
  kiiIIkkkkkk.
  .kkkk.......

  @brass-knob
  ..kkkk..
  .kggggk.
  kgwgggGk
  kgggggGk
  kggggGGk
  .kgGGGk.
  ..kGGk..
  kggggGGk
  .kkkkkk.

  @monocle
  ..kkk...
  .kgggk..
  kgywygk.
  kgyyygkh
  kgyYYgkh
  .kgggk.h
  ..kkk..h
  .......h
  ......h.
  ......h.
  .....h..

  @hungry-compass
  ...kkk...
  ...kgk...
  ..kkkkk..
  .kgggggk.
  kgeeeeegk
  kgeeekegk
  kgeerkegk
  kgereeeGk
  .kgggGGk.
  ..kkkkk..

  @crystal-stopper
  ..kkk..
  .kwllk.
  kwwlllk
  kwlvllk
  klllvLk
  .klLLk.
  ..kkk..
  .kbbBk.
  .kbbBk.
  ..kkk..

  @bent-crown
  .....k...k.
  .k..krk.krk
  krk.kgk.kgk
  kgkkgggkggk
  kgwgggggggk
  .kggggggGGk
  .krrrrrrrRk
  ..kkkkkkkk.
`);

export const treasures = {
  ...underTheBench,
  ...bottomOfTheBag,
  ...behindTheSofa,
  ...coatPockets,
  ...theGoodDrawer,
};
