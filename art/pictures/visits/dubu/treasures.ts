import { letters } from '../pixels.ts';

const picnicBlanket = letters(`
  @carrot-stub
  .....a.a.
  ....a.a.a
  ...kkaaa.
  ..khhkaaa
  .khhhhk..
  khHhhhk..
  .khhHk...
  khkhk....
  .k.k.....

  @wild-strawberry
  ....a..
  ...a...
  .aaaaa.
  krarark
  krgrrrk
  krrrgRk
  .krgRk.
  ..kRk..
  ...k...

  @sugar-lump
  ..kkkkk.
  .kwwwwkk
  kwwwwklk
  kkkkkllk
  kwwwkllk
  kwiwkllk
  kwwwklk.
  .kkkkk..

  @radish
  aa...aa
  aaa.aaa
  .aa.aa.
  ..aaa..
  ..kkk..
  .krrrk.
  krwrrrk
  krrrrRk
  .krrRk.
  ..kwk..
  ...k...

  @cracker-corner
  .kk.kk.kk
  kbbkbbkbk
  kbbbbbbk.
  .kcbbck..
  kbbbbk...
  kbcbbBk..
  .kbBkk...
  .kkk.....

  @party-sandwich
  .....aa....
  ....kokk...
  ..kkwwwwkk.
  kkwwwwwwwwk
  kwwwwwwwwWk
  aaarraaarra
  kwwwwwwwwWk
  .kkkkkkkkk.
`);

const breakfastCorner = letters(`
  @toast-finger
  .kkk.
  kgwgk
  kgggk
  kghgk
  khehk
  kheHk
  kheHk
  kheHk
  kheHk
  khHHk
  .kkk.

  @egg-cup
  ...rr...
  ..kkkk..
  .krurrk.
  krurruRk
  kuuuuuuk
  .keeeEk.
  kkkkkkkk
  kywyyyqk
  .kyyqqk.
  ..kyqk..
  .kkkkkk.

  @cereal-ring
  ..kkkk..
  .khwhhk.
  khhkkwhk
  khk..khk
  kwk..kHk
  khhkkhHk
  .khhwHk.
  ..kkkk..

  @jam-pot
  .kkkkkk.
  kwrwrwrk
  krwrwrwk
  kggggggk
  .kyyyyk.
  kywrrryk
  kwrrrrRk
  krrrrrRk
  krrrrRRk
  .kkkkkk.

  @butter-curl
  ..kkkkkk.
  .kgwgHgHk
  kgkkgHgHk
  kgkgkHgHk
  kgggkHgGk
  .kkkkkkk.
  .gggggg..

  @flying-pancake
  ......kkkk.
  ...kkkhhhhk
  .kkhhhgwhhk
  khhhhhgghHk
  khhhhhhHHk.
  kHHHHHHkk..
  .kkkkkk....
  ...i..i....
`);

const sweetShelf = letters(`
  @soft-marshmallow
  .kkkkkk.
  kwwwwwwk
  kwwiiwwk
  kwwwwwwk
  kuwwwwuk
  kuuuuuUk
  kuuuuUUk
  .kkkkkk.

  @jelly-bean
  ..kkkk...
  .kawaakk.
  kawaaaaak
  kaaaaaaAk
  kaakkaAAk
  .kk..kkk.

  @wafer-roll
  .kkkkkkkkk.
  kkkbbcbbcbk
  knkbcbbcbbk
  kkkcbbcbBBk
  .kkkkkkkkk.

  @chocolate-coin
  ..kkkkk..
  .kgggkcck
  kgwgkccck
  kggghkcck
  kgggghkkk
  kgGgGgggk
  kggGggGGk
  .kgggGGk.
  ..kkkkk..

  @fortune-cookie
  ...kkkkk...
  .kkhhhhhkk.
  khhhhkhhhhk
  khhhkkkhhHk
  khhkwwwkhHk
  .kkkwwwwkk.
  ...kwttwwk.
  ....kkkkk..

  @half-cupcake
  ...kk.....
  ..krrk....
  .krurrk...
  krrrrkbk..
  krurrrkbkk
  krrrrkbbbk
  kkkkkkkkkk
  .kmamamak.
  .kmamamMk.
  ..kkkkkk..
`);

const soupOfTheDay = letters(`
  @star-noodle
  ...k...
  ..kek..
  kkeeekk
  keekebk
  .keebk.
  kebkbbk
  kk...kk

  @runaway-pea
  ....kkkk.
  tt.kmaaak
  ...kaaaak
  tt.kaaaAk
  ...kaaAAk
  .tt.kkkk.

  @bay-leaf
  ...kkkkk...
  .kkAAAAAkk.
  ommmmmmmmmk
  .kAAAAAAAk.
  ..kkAAAkk..
  ....kkk....

  @corn-kernel
  ..kkk..
  .kgggk.
  tkwggkt
  .kgggk.
  tkggGkt
  .kgGGk.
  ..kwk..
  ...k...

  @small-chili
  .h..h...aa
  h..h.kkaak
  .h.kkrraak
  kk.krrrrk.
  krkrwrrRk.
  .krrrRRk..
  ..kkkkk...

  @golden-ladle
  ....gg..
  ...g..g.
  ......g.
  ......g.
  ......g.
  ......g.
  kkkkkkGk
  khehhehk
  kgwgggGk
  .kggGGk.
  ..kkkk..
`);

const bitesFromAllOver = letters(`
  @rice-bundle
  ...kkk...
  ..kwwwk..
  .kwwwwwk.
  .kwwkwwk.
  kwwwwwwwk
  kwwnnnwWk
  kwwnnnWWk
  kwwnnNWWk
  .kkkkkkk.

  @warm-flatbread
  .....i.....
  ....i......
  ...kkkkk...
  .kkhchhhkk.
  khhhhhchhhk
  kbbbbbbbbBk
  .kkkkkkkkk.

  @little-samosa
  ....kk....
  ...kggk...
  ...kgggk..
  ..kgwggk..
  .kgggghgk.
  .kggghggk.
  kggggggGkk
  khghghghak
  .kkkkkkkkk

  @squishy-mochi
  ..kkkkk..
  .kuUUuuk.
  kuwuuuuuk
  kuuuuuuUk
  kuuuuuUUk
  kwuwuwuwk
  .kkkkkkk.

  @pretzel-knot
  ...kkkkk...
  ..kcwccck..
  .kcc...cck.
  kccw...cwck
  kc.cc.cc.ck
  kc..ccc..ck
  kw..ccw..ck
  kcccckccCCk
  .kkkk.kkkk.

  @golden-carrot
  a..a..a
  .a.a.a.
  ..aaa..
  .kkakk.
  kgwgggk
  kwgggGk
  kgggHGk
  .kggGk.
  .khgGk.
  ..kGk..
  ...k...
`);

export const treasures = {
  ...picnicBlanket,
  ...breakfastCorner,
  ...sweetShelf,
  ...soupOfTheDay,
  ...bitesFromAllOver,
};
