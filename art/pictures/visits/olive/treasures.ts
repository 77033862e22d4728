import { parseDrawings } from '../pixels.ts';

const afterDark = parseDrawings(`
  @candle-stub
  ....g...
  ...gg...
  ...hh...
  ...kk...
  .kkeekk.
  .keeeEk.
  .kekeEk.
  kkekeEkk
  kyyyyyyk
  .kkkkkk.

  @glow-star
  ....k....
  ...kwk...
  ...kmk...
  kkkwmwkkk
  kwmmmmmwk
  .kwmimwk.
  .kwmmmMk.
  kwmkkkmMk
  kkk...kkk

  @velvet-moth
  ...t...t...
  kkk.t.t.kkk
  kppkkkkkppk
  kpgppkppgpk
  .kpppkpppk.
  ..kppkppk..
  .kpgpkpgpk.
  .kkk.k.kkk.

  @moonflower
  ..kkkkk..
  .kwwlwwk.
  kwwlllwwk
  kwlllllwk
  .kwlwlwk.
  ..kwwwk..
  ...kwk...
  ...knk...
  ....n....
  .nn.n....
  n..nn....

  @warm-bulb
  ..kkk..
  .kgggk.
  kgwgggk
  kgwggGk
  kghghGk
  .khghk.
  .kghgk.
  .kkkkk.
  .kittk.
  .ktTTk.
  ..kkk..

  @moon-slice
  ...kkkk..
  .kkeeek..
  .keeek...
  keeek....
  kebek....
  keeek...k
  keeeekkek
  .keeeeeEk
  .kkeeeEk.
  ...kkkk..
`);

const readingLamp = parseDrawings(`
  @reading-glasses
  .GgG....GgG.
  GywyG..GywyG
  GyyyGGGGyyyG
  GyyyG..GyyyG
  .GGG....GGG.
  ...hhhhhhh..

  @smallest-book
  .kkkkkk.
  krrrrrek
  krurrrek
  krrggrek
  krrggrek
  krrrrrek
  krrrrRek
  krRRRRek
  .kkkkkk.

  @ink-pot
  ....kkkkk.
  ..kkkwyyyk
  ..kokyyvvk
  ..kokvvvvk
  ..kkkvvVVk
  .vvvkkkkk.
  vvvvvvv...
  .vvvv..v..

  @library-card
  ..kkkkkkkkk
  .kkeeeeeeek
  kkettteerrk
  keeeeeeerrk
  kettttteeek
  keeeeeeeeek
  ketttteeEEk
  kkkkkkkkkkk

  @cold-tea
  .kkkkkk...
  kcccccckk.
  kmmwmmmkmk
  kmmwmmMk.k
  kmmrmMMkk.
  .kmmmMk...
  kwwwwwwwwk
  .kkkkkkkk.

  @silver-quill
  .....kkk
  ....kyyk
  ...kyywk
  ..kyywyk
  ..kywyyk
  .kyywyk.
  .kywyyk.
  .kywqk..
  ..kgk...
  ..gk....
  vv......
`);

const skyFinds = parseDrawings(`
  @meteor-crumb
  .i..kkkk..
  i.kkttttk.
  .kttnttttk
  kttttttnTk
  ktnttttTTk
  kthhtthTk.
  .khhhhhk..
  ..kkkkk...

  @chipped-star
  ....k....
  ...kgk.gg
  ...kgk..g
  kkkgggk..
  kggwggkk.
  .kggggGk.
  .kgggGGk.
  kggkkkgGk
  kkk...kkk

  @comet-hair
  .....yyyyyy.
  .kkyy......y
  kwwkqqqqq...
  kwwk.....qqq
  .kkyy.......
  .....yyyyyyy

  @planet-ring
  ......kkkkk.
  ..kkkkggggrk
  .kggg....grk
  kgg....rrrk.
  krrrrrkkkk..
  .kkkkk......

  @rocket-bolt
  .kkkkk.
  kwittTk
  kittnTk
  kkkkkkk
  .kiitk.
  ..kTk..
  .kiitk.
  ..kTk..
  .kitTk.
  ..kkk..

  @fallen-star
  .........hh
  ....k...hg.
  ...kgk.hg..
  ...kgkhg...
  kkkgwgkkk..
  kgwwwwwgk..
  .kgwwwgk...
  .kgwwwGk...
  kggkkkgGk..
  kkk...kkk..
`);

const clockTower = parseDrawings(`
  @clock-hand
  ..kkk.......
  .kntnk...kkk
  knnnnnnnnk.k
  .knnnk...kkk
  ..kkk.......

  @quick-hourglass
  kkkkkkk
  kooooOk
  .kwyyk.
  .kuuuk.
  ..kuk..
  ..kuk..
  .kyuyk.
  .kuuuk.
  .kuuUk.
  kooooOk
  kkkkkkk

  @wooden-cuckoo
  ...kkkk....
  ..kywyyk.kk
  ggkyyyykkyk
  ..kyyyyyyqk
  ggkyyyqqqk.
  ...kyqqqk..
  ....kkkk...
  .....tt....
  ....tt.....

  @muffled-alarm
  .kk.a.kk.
  kgkaaakgk
  kkaaaaakk
  .krrrrrk.
  krwwkwwrk
  krwwkwwrk
  krwwkkwrk
  krwwwwwRk
  .krrrrRk.
  .kkkkkkk.
  .k.....k.

  @pocket-sundial
  .......kk..
  ......khk..
  .....khgk..
  ...kkhhgk..
  kkkkkkkkkkk
  keggggttGGk
  .kkkkkkkkk.
  ...kwiik...
  ...kwiik...
  ..kwiiitk..
  ..kkkkkkk..

  @pocket-watch
  ...ggg...
  ...g.ggg.
  ...kkk..g
  .kkgggkk.
  .kgeeegk.
  kgeekeegk
  kgeekkegk
  kgeeeeegk
  .kgeeeGk.
  .kkgGGkk.
  ...kkk...
`);

const oldWisdom = parseDrawings(`
  @chess-knight
  ...k.k.
  ..kkkk.
  ..kwwlk
  .kwwwlk
  kwwwwlk
  kwwkwlk
  .kkwwlk
  .kwwwk.
  .kkkkkk
  kwwwwLk
  kkkkkkk

  @desk-globe
  ..kkk.g.
  .kqmmk.g
  kwmmqqkg
  kqmqqmkg
  kqqqmmkg
  .kqqmk.g
  ..kkk.g.
  ...ggg..
  ...gg...
  .kggGGk.
  .kkkkkk.

  @small-abacus
  kkk.....kkk
  koooooooook
  korrrttrrok
  koeeeeeeeok
  kogtttgggok
  koeeeeeeeok
  kovvtttvvok
  koooooooOOk
  kkk.....kkk

  @riddle-box
  ..kkkkkkk
  .kvvvvvgk
  kgggggkPk
  kpggpgkPk
  kppgpgkPk
  kpggpgkPk
  kppppgkPk
  kgggggkk.
  .kkkkkk..

  @pointed-hat
  ...kkk.....
  ..knnnk....
  ..kkknnk...
  ....knnk...
  ...kngnnk..
  ...knnnnk..
  ..knnnngnk.
  ..kngnnnNk.
  .kkvvvvvvkk
  knnnnnnnnNk
  .kkkkkkkkk.

  @crystal-ball
  ..kkkkk..
  .klwwllk.
  klwlllllk
  kllwwwllk
  klwwgwwlk
  kllwwwlvk
  klllllvvk
  .klllvvk.
  kgkkkkkgk
  .kgggGGk.
  .kkkkkkk.
`);

export const treasures = {
  ...afterDark,
  ...readingLamp,
  ...skyFinds,
  ...clockTower,
  ...oldWisdom,
};
