import { parseDrawings } from '../pixels.ts';

const woodScraps = parseDrawings(`
  @wood-curl
  .kkkk.....
  kbbbbk....
  kbkkbbkkk.
  kbbkkbbbbk
  .kkkkbkkbk
  ....kbbkbk
  ....kbbbBk
  .....kkkk.

  @pencil-stub
  ..kk.kkkk
  .kegkggrk
  kneggggrk
  .kegGGGRk
  ..kkkkkkk

  @clothespin
  kkkk.......
  kooookkkkkk
  .kkkoitoook
  .kkkottoOOk
  kooOOkkkkkk
  kkkk.......

  @bottle-cork
  .kkkkk.
  koooook
  kbooobk
  kbbbbBk
  kbobbBk
  kbbboBk
  .kbbBk.
  .kboBk.
  ..kkk..

  @toothpick-fence
  .k.k.k.k..k.
  kekekekekkek
  kekekekekkek
  kebebebebeek
  kekekekekekk
  kebebebebebk
  kekekekekek.
  .k.k.k.k.k..

  @wooden-whale
  .......kk.kk
  .......kokok
  ..kkkk..kok.
  .koooookkok.
  kooooooooook
  kkoooooooOk.
  kbcbcbcbOk..
  .kkkkkkkk...
`);

const toolbox = parseDrawings(`
  @brass-screw
  kk.kk
  kgkgk
  kggGk
  .kgk.
  kgGk.
  .kgGk
  kgGk.
  .kgGk
  .kGk.
  ..k..

  @metal-nut
  ..kk.kk..
  .kwiktTk.
  .kikkktk.
  kik...ktk
  kik...kTk
  .ktkkkTk.
  .kttTTTk.
  ..kkkkk..

  @folding-ruler
  ...kk.....kk
  ..kggk...kgk
  ..kgkgk.kgk.
  .kgk.kgkgk..
  .kgk..kgk...
  kgk....k....
  kk..........

  @gentle-hammer
  kkkkkkkk.
  krkrkittk
  krrritttk
  kkrkkttTk
  .kkkokkk.
  ...kok...
  ...kok...
  ...kok...
  ...koO...
  ...kkk...

  @glue-pot
  ......k.
  .....kok
  ....kok.
  .kkkkkk.
  khhhhhhk
  kwhwhhwk
  kwhwwhwk
  kwwwwwWk
  kwwwwWWk
  .kkkkkk.

  @spirit-level
  kkkkkkkkkkkk
  kvlkmmmmklvk
  kvvkmwwmkvVk
  kvvkmmmmkVVk
  kkkkkkkkkkkk
`);

const toyWorkshop = parseDrawings(`
  @building-block
  .kkkkkkk
  kuuuuuRk
  krrwrrRk
  kwwwwwRk
  krwwwrRk
  krwrwrRk
  krrrrrk.
  kkkkkk..

  @wooden-duck
  ...kkk.....
  ..kggGk....
  kkggggk..k.
  khhgggk.kgk
  .kkgggkkggk
  ..kgggggggk
  r.kgghhgGGk
  .rkkkkkkkk.
  ..kvlk.kvlk
  ..kkkk.kkkk

  @yo-yo
  ....vvv.
  ....v.v.
  .....v..
  ..kk.vk.
  .kmmkvMk
  kmeemkMk
  keeeekMk
  kmeemkMk
  kmmmMkMk
  .kmMkkMk
  ..kk.kk.

  @last-skittle
  ...kk.
  ..kwwk
  ..kwWk
  ..krRk
  .kwWk.
  .krRk.
  kwwwWk
  kwwwWk
  kwwWWk
  kwwWk.
  .kkk..

  @jumping-jack
  ..k.kk.k..
  ..kokkok..
  kkkooookkk
  kokooookok
  kookrrkook
  .kkrrrrkk.
  ..krrRRk..
  .kookkook.
  kookkkkook
  kkk.vv.kkk
  ....vv....

  @patient-train
  ii...kkkkkk.
  .kkk.kvvvvk.
  .kgk.kvyyvk.
  kkgkkkvyyVk.
  kvvvvvvvvVk.
  kvlvvvvvVVkk
  kkrrkkrrkrrk
  .kkk.kkkkkk.
`);

const riverWorks = parseDrawings(`
  @twig-raft
  .....ckkk...
  .....caaak..
  .....caAk...
  .....ckk....
  .kkkkckkkkk.
  koeoooooeook
  kOeOOOOOeOOk
  .kkkkkkkkkk.

  @fishing-float
  ..c..
  ..c..
  .kkk.
  krrRk
  krrRk
  kwwWk
  kwwWk
  .kkk.
  ..c..
  y.c.y
  .yyy.

  @water-wheel
  kk..kk..kk
  kokkookkok
  .kooooook.
  .ko.oo.ok.
  koooggoook
  koooggoook
  .ko.oo.ok.
  .kooooook.
  kokkookkoy
  kk..kk..yy

  @short-paddle
  .kkkk....kkk
  kywyykkkkkok
  kyyyyoooooOk
  kyyyYkkkkkOk
  .kkkk....kkk

  @dam-plug
  i..gg...
  .ig..g..
  i.g..g..
  .kkggkk.
  kooooook
  koobooOk
  .koooOk.
  .kobOOk.
  .kooOOk.
  ..kkkk..

  @bottle-ship
  ...kkkkkkkk.
  kkkyyyyryyyk
  kbbywywcyyyk
  kbbyywwcwyyk
  kkkyyooooOYk
  ..kYYYYYYYYk
  ...kkkkkkkk.
`);

const tinyFurniture = parseDrawings(`
  @three-legged-stool
  .kkkkkkk.
  kbbbkbbbk
  kooookoOk
  .kkkkkkk.
  .kokOkok.
  .kokOkok.
  kok.k.kok
  kkk...kkk

  @short-ladder
  .kk..kk
  .kb..bk
  .kbooBk
  .kb..bk
  kb..bk.
  kbooBk.
  kb..bk.
  kb..bk.
  kbooBk.
  kb..bk.
  kk..kk.

  @watertight-bathtub
  ...kk....yy.
  .kkwwkkk.yy.
  kwwywwwwkkk.
  kkkkkkkkkkkk
  kocoocoocoOk
  kggggggggGGk
  .kocoocooOk.
  ..gkkkkkkg..

  @round-door
  ...kkkk...
  .kkooookk.
  .koaaaaok.
  koaAaaAaok
  koaAggAaOk
  koaAggAaOk
  koaAaaAaOk
  .koaaaaOk.
  .kkoOOOkk.
  ...kkkk...

  @beetle-swing
  kkkkkkkkk
  koooooook
  kkkkkkkkk
  ko.v.v.ok
  ko.v.v.ok
  ko.v.v.ok
  ko.v.v.ok
  ko.ggg.ok
  ko.GGG.ok
  ko.....ok
  kk.....kk

  @tiny-house
  .......kkk.
  .....k.krk.
  ....kvkkrk.
  ...kvvvkrk.
  ..kvvvvvkk.
  .kvvlvvvvk.
  kkkkkkkkkkk
  .keegggeEk.
  .keegggeEk.
  .keeeeeEEk.
  .kkkkkkkkk.
`);

export const treasures = {
  ...woodScraps,
  ...toolbox,
  ...toyWorkshop,
  ...riverWorks,
  ...tinyFurniture,
};
