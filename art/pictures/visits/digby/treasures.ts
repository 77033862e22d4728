import { parseDrawings } from '../pixels.ts';

const onePawDeep = parseDrawings(`
  @striped-pebble
  ..kkkkkk..
  .kitwttwk.
  kttwttwttk
  kttwttwtTk
  ktwttwttTk
  .kwTTwTTk.
  ..kkkkkk..

  @blue-shard
  .kk......
  kwwkkk...
  kwwwwwkk.
  kqwqwwwwk
  kwqqqwwWk
  kqqwqwWk.
  .kkqwWk..
  ...kkk...

  @proud-potato
  ......mm..
  ..kkkkkmk.
  .kbbbbbbbk
  kbbcbbbbbk
  kbbbbbcbBk
  kbbbbbbbBk
  .kbcbbBBk.
  ..kkkkkk..

  @bent-fork
  kkkk.....kk
  kiiik...ktk
  .kckikkkttk
  kiiiitttTk.
  .kckikkkkk.
  kiiik......
  kkkk.......

  @gummy-worm
  .kkkk......
  krurrk..kk.
  krkkrrkkggk
  krk.krrggek
  kkk..krggk.
  ......kkk..

  @ammonite
  ...kkkkk..
  ..khhhhhk.
  .khHhhhHhk
  .khhkkkhhk
  .khkhhkhHk
  kkhkhkkhhk
  kehhkkhhHk
  kehHhhHHk.
  .kkkkkkk..
`);

const twoPawsDeep = parseDrawings(`
  @rusty-cog
  kk.kkk.kk
  kckkckkck
  .kccccck.
  kkckkkckk
  kcck.kcck
  kkckkkhkk
  .kchccCk.
  kckkckkCk
  kk.kkk.kk

  @tin-robot
  ..r.....
  .kkkk...
  kyyyyk..
  kwyyYk..
  kkkkkk..
  kyyyykgg
  kyrgykgk
  kyyyYkgg
  kkkkkk..
  .ktktk..
  .kkkkk..

  @old-horseshoe
  kkk...kkk
  kik...ktk
  knk...knk
  kik...ktk
  knk...knk
  kitk.ktTk
  kntkkktnk
  .kitttTk.
  ..kkkkk..

  @statue-nose
  .....kkkk..
  ....kwwwik.
  ....kwwwik.
  ...kwwwik..
  ...kwwwik..
  ..kwwwwik..
  .kwwwwwwkk.
  kwwwwwkwwik
  kwwwwwkwwik
  .knnkkknnk.
  ..kkk..kk..

  @oil-lamp
  .....kk..i..
  ....kggk....
  kk.kkkkkkkk.
  kgkgwggggkgk
  .kggggggGkgk
  ..kgggGGkkk.
  ...kkkkkk...

  @sea-chest
  ..kkkkkkk.
  .kogoooogk
  kogoooogOk
  kkkkkkkkkk
  knnnnnnnnk
  kogoggogOk
  kogoooogOk
  kkkkkkkkkk
`);

const caveCorner = parseDrawings(`
  @violet-crystal
  ...kk...
  ..kwlk..
  .kwlvVk.
  .kllvVk.
  .kllvVk.
  .kkkvVk.
  kwvkvVk.
  klvkvkkk
  klvkkwvk
  klVkklVk
  .kkkkkkk

  @salt-block
  .kkk..kkk
  kwwwkkwuk
  kuuuuuuuk
  kuwuuuuUk
  kuuuwuuUk
  kuuuuuUUk
  kUuuUUUUk
  .kkkkkkk.

  @dripstone
  kkkkkk
  kbbbBk
  kbebBk
  .kebk.
  .kbBk.
  ..kk..
  ......
  ..yy..
  ..yy..
  .wyyq.
  ..yq..

  @glowing-mushroom
  ..kkkk..
  .kmmwmk.
  kmmmmmmk
  kmwmmmmk
  kmmmmwMk
  kwwwwwwk
  .kkeekk.
  m.keEk.m
  ..keEk..
  ..kkkk..

  @coal-lump
  ...kkk...
  .kkntnk..
  knlnktnkk
  knnktnnnk
  knktlnnNk
  .ktnnnNNk
  ..knnNNk.
  ...kkkk..

  @split-geode
  ...kkkkk...
  .kkiiiiikk.
  kiwwwwwwwtk
  kiwwvvvwwtk
  kiwvvVvvwTk
  kiwwvVvwwTk
  ktwwwwwwwTk
  .kkTTTTTkk.
  ...kkkkk...
`);

const onceASea = parseDrawings(`
  @fossil-fish
  .kkkkkkkkkk.
  kbbbbbbbbbbk
  kbbccbcbcbck
  kbcbccccccbk
  kbbccbcbcbck
  kbbbbbbbbBBk
  .kkkkkkkkkk.

  @stone-scallop
  ..k.k.k..
  .kekekek.
  kebebebkk
  kebebebek
  kebebebEk
  .kebebEk.
  ..kbebk..
  .kkkkkkk.

  @shark-tooth
  .kk..kk.
  kcckkcck
  kcccccCk
  kwwwwwWk
  .kwwwWk.
  .kwwWWk.
  ..kwWk..
  ..kwWk..
  ...kk...

  @stone-starfish
  ....kk....
  ...kbbk...
  ...kbbk...
  kkkbbobkk.
  kbbobbbBk.
  .kbbbobbk.
  ..kbobbk..
  .kbbbbbBk.
  .kbbkkbBk.
  .kkk..kkk.

  @trilobite
  ..kkkk..
  .kiittk.
  kittttTk
  kTTiiTTk
  .ktitTk.
  kTTiiTTk
  .ktitTk.
  kTTiiTTk
  .ktitTk.
  ..kTTk..
  ...kk...

  @amber-gnat
  ..kkkkk..
  .khhhhhk.
  khwhhhhhk
  khhheehhk
  khheennHk
  khhnnnhHk
  khnhhnhHk
  .khhhHHk.
  ..kkkkk..
`);

const doNotDrop = parseDrawings(`
  @mended-vase
  .kkkkkk.
  ..kqqk..
  .qkqqkq.
  q.kqqk.q
  qkqqgqkq
  kqqgqqQk
  kqqqgqQk
  kgqgqQQk
  .kgqqQk.
  ..kqQk..
  ..kkkk..

  @clay-cat
  .k..k..
  kHkkHk.
  kHHHHk.
  kHHHHk.
  .kggk..
  .kHHck.
  .kHHck.
  .kHHHck
  .kHHHck
  .kHHkck
  .kkkkkk

  @first-wheel
  ..kkkkkk..
  .kiiiitttk
  kiittittTk
  kittkkttTk
  kitk..ktTk
  kttk..ktTk
  kTttkkttTk
  kttTtttTTk
  .kttttTTTk
  ..kkkkkkk.

  @bronze-mirror
  ..kkkk..
  .kgGgGk.
  kgaamaGk
  kGamaagk
  kgmaaAGk
  kGaaAAgk
  .kgGgGk.
  ..kkkk..
  ..kgGk..
  ..kgGk..
  ..kkkk..

  @golden-spiral
  ..kkkkk..
  .kgggggk.
  kgkkkkkgk
  kgkgggkgk
  kgkgkgkgk
  kgkgkkkGk
  kgkgkkkGk
  kgkggGGk.
  .k.kkkk..

  @dinosaur-egg
  ...kkk...
  ..kmmmk..
  .kmwmvmk.
  .kmmmmmk.
  kmvmmmmmk
  kmmamamMk
  kmamamamk
  kmmmmmvMk
  .kmvMMMk.
  hgkkkkkgh
  .hghghgh.
`);

export const treasures = {
  ...onePawDeep,
  ...twoPawsDeep,
  ...caveCorner,
  ...onceASea,
  ...doNotDrop,
};
