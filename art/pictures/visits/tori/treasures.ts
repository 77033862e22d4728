import { parseDrawings } from '../pixels.ts';

const firstHidingPlace = parseDrawings(`
  @acorn
  ...kk...
  .kkkkkk.
  kcbccbck
  kccbccCk
  kkkkkkkk
  .khwhhk.
  .khhhHk.
  .khhhHk.
  ..khHk..
  ...kk...

  @leaf
  .....k.....
  ....khk....
  .kkkkhkkkk.
  .khhhrhhhk.
  kkkhhrhhkkk
  khhrhrhrhHk
  .kkhrrrHkk.
  ..kkkrkkk..
  .....r.....
  ......rr...

  @hazelnut
  ...kk...
  ..kook..
  .kooook.
  kowoooOk
  kowoooOk
  kooooOOk
  kbbbbbBk
  .kbbbBk.
  ..kkkk..

  @pine-cone
  ...kk...
  ..kbck..
  .kbccbk.
  .kcbbck.
  kbccccbk
  .kcbbCk.
  kbccccBk
  .kcbbCk.
  ..kcCk..
  ...kk...

  @maple-wing
  ......kkkk.
  ..kkkkmmmmk
  .kammmmmamk
  kawkmmammMk
  kaAkkkkkkk.
  .kk........

  @clover
  .kkk.kkk.
  kmmmkmmmk
  kmmmkmmmk
  .kmwawmk.
  ..kaaak..
  .kmwawMk.
  kmmmkmMMk
  kmmMkMMMk
  .kkkakkk.
  ....aa...
`);

const hollowTree = parseDrawings(`
  @walnut-boat
  ....kkk....
  ....kaak...
  ....caaak..
  ....camaak.
  ....caaaAk.
  kkkkckkkkkk
  kobooboobOk
  .kooboboOk.
  ..kkkkkkk..

  @moss-cushion
  ..k.kk.kk..
  .kakmakaak.
  kamaaaamaak
  kaaammaaaAk
  kAaaaaaAAAk
  .kkkkkkkkk.

  @bark-curl
  ......kkk.
  ..kkkkwbwk
  .kwwnwwkwk
  kwwwwwnwWk
  kwkwnwwWk.
  kwbwkkkk..
  .kkk......

  @snail-house
  ....kkkk..
  ..kkbbbbk.
  .kbboooobk
  .kbobbbobk
  kkbobobObk
  knkbooobBk
  knnkbbbBk.
  .kkkkkkkk.

  @beechnut
  ...kk...
  ..kbck..
  .kbwcck.
  .kbwcCk.
  kkbccCkk
  kokkkkok
  .kooOOk.
  k.kkkk.k

  @tree-door
  ..kkkk..
  .kooook.
  koroorOk
  korrrrOk
  koorroOk
  koooooOk
  koooogOk
  koooooOk
  kkkkkkkk
  kiiiiitk
  kkkkkkkk
`);

const forestFloor = parseDrawings(`
  @spotted-mushroom
  ..kkkkk..
  .krrwwrk.
  kwwrwwrrk
  kwwrrrrwk
  krrrrRRwk
  kkkkkkkkk
  ..keeEk..
  ..keeEk..
  ..keeEk..
  ..kkkkk..

  @fern-curl
  ..kkkk..
  .kaaaak.
  kaakkaak
  kakaakak
  kakkakak
  kaaaakak
  .kkkkkak
  .aa..kak
  ..aa.kak
  ...aakAk
  .....kk.

  @blueberry
  .k.k.k.
  .kpkpk.
  kqqpqqk
  kqwqqQk
  kqqqqQk
  .kqQQk.
  ..kkk..

  @rosehip
  ...a...
  ...a...
  ..kkk..
  .krrrk.
  krwrrrk
  krrrrRk
  krrrrRk
  .krrRk.
  ..ckc..
  .c.c.c.

  @catkin
  .oooo
  ..o..
  .kkk.
  kghgk
  kgggk
  khghk
  kgggk
  kghGk
  kgGGk
  .kGk.
  ..k..

  @mushroom-ring
  ..kkkk......
  .keeeek.....
  keeeeeEkkkk.
  .kkeekkkeeEk
  ..keEk.kkekk
  ..keEk..kek.
  aaaeeaaaaeaa
  .aaaaaaaaaA.
`);

const forgottenStores = parseDrawings(`
  @sprouted-nut
  kkk..kkk
  kmmkkmMk
  .kmmmMk.
  ...aa...
  ..kkak..
  .kokook.
  kookooOk
  kooookOk
  .koooOk.
  ..kwkk..
  ...kk...

  @peanut-twins
  .....kkkk.
  .kkkkbobbk
  kbobbbccbk
  kbccbbccBk
  kbccbbbBk.
  kbobBkkk..
  .kkkk.....

  @pumpkin-seed
  ..kk..
  .kbbk.
  .kebk.
  kbeebk
  kbeebk
  kbeeBk
  kbeeBk
  .kBBk.
  ..kk..

  @cherry-stones
  ....akkkk.
  ...aakaaAk
  ..a..akkk.
  .kakkkakk.
  kbbbkkbbbk
  kbobkkbobk
  kbBBkkbBBk
  .kkk..kkk.

  @nut-jar
  .kkkkkkk.
  .krrrrRk.
  .kkkkkkk.
  kbocbocbk
  kwoccoock
  kwbocbock
  kcoocoock
  kbocbocbk
  koocoocok
  kyyyyyYYk
  .kkkkkkk.

  @baby-oak
  .kk...kk.
  kmak.kamk
  kaaakaaAk
  kkkaoakkk
  kmakokamk
  .kkkokkk.
  ....o....
  .kkkokkk.
  kcchwhhhk
  kcchhhHk.
  .kkkkkk..
`);

const topOfTheTree = parseDrawings(`
  @resin-drop
  ...k...
  ..khk..
  ..khk..
  .khhhk.
  khwhchk
  kwhchhk
  khhchHk
  .khHHk.
  ..kkk..

  @mistletoe
  kkk..a..kkk
  kaakkakkaak
  kmaakakaamk
  .kmaaaaamk.
  ..kkwkwkk..
  ..kwwkwwk..
  ..kkkwkkk..
  ....kkk....

  @lookout-twig
  ......kkkk.
  .....ckrrrk
  .c...ckrRk.
  ..c..cckk..
  ..cc.c.....
  ccccccccc..
  .......cccc

  @crab-apple
  ...o.kk.
  ...okaak
  .kkokkk.
  kggkgggk
  kwgggrrk
  kggggrrk
  kggggrRk
  .kggGGk.
  ..kkkk..

  @tree-beard
  oooooooo
  kmmimmik
  kmimmimk
  kimmimmk
  kmimkmik
  .kmkkmmk
  .kmk.kmk
  ..k..kik
  .....kmk
  ......k.

  @golden-acorn
  ...gg...
  .gggggg.
  ..gggg..
  .kgvvgk.
  kvlvvlvk
  kvvlvvVk
  kkkkkkkk
  .kgwggk.
  .kgggGk.
  ..kgGk..
  ...kk...
`);

export const treasures = {
  ...firstHidingPlace,
  ...hollowTree,
  ...forestFloor,
  ...forgottenStores,
  ...topOfTheTree,
};
