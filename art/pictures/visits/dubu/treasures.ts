import { parseDrawings } from '../pixels.ts';

const picnicBlanket = parseDrawings(`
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
  kbcbbcbk.
  .kbbbbk..
  kbcbkk...
  kbbbk....
  .kbBk....
  ..kk.....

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

const breakfastCorner = parseDrawings(`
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
  .....kkkkk.
  ..kkkhhhhhk
  .khhhggghhk
  khhhgwghhHk
  khhhhhhhook
  koohhoookk.
  .kkkkkkk...
  ..t..t.....
`);

const sweetShelf = parseDrawings(`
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

const soupOfTheDay = parseDrawings(`
  @star-noodle
  ...k...
  ..kek..
  kkeeekk
  keebeek
  .keeEk.
  keekeEk
  kkk.kkk

  @runaway-pea
  ....kkkk.
  tt.kAaaAk
  ...kawaak
  tt.kaaaak
  ...kAaaAk
  .tt.kkkk.

  @bay-leaf
  .....kkkkkk
  ..kkkaaammk
  .kaaammmAk.
  kaammaaaAk.
  kmmaaAAkk..
  okkkkkk....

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

const bitesFromAllOver = parseDrawings(`
  @rice-bundle
  ...kkk...
  ..kwwwk..
  .kwwwwwk.
  .kwwnwwk.
  kwwwwwwwk
  kwnnnnnWk
  kwnnnnnWk
  kWnnnnnWk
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
  ..kkk.kkk..
  .kcowkccck.
  kcc.cco.cck
  kow..c..cck
  kcc.ccc.wCk
  .kcwc.ccCk.
  .kcc...cCk.
  ..kccwcCk..
  ...kkkkk...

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
