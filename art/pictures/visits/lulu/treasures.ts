import { parseDrawings } from '../pixels.ts';

const underThePillow = parseDrawings(`
  @borrowed-pillow
  kk......kk
  kwkkkkkkwk
  .kwlwwlwk.
  .kwwWWwwk.
  .kwlwwlWk.
  kwkkkkkkWk
  kk......kk

  @lost-slipper
  ......kkkk..
  .....keeeek.
  .kkkkeeeeeek
  krrrreknnnek
  krurrrrkkkrk
  krrrrrrrrrRk
  .kkkkkkkkkk.

  @cotton-ball
  ..kk.kk..
  .kwwkwwk.
  kwwwwwwwk
  kwwwwwwyk
  .kwwwwyk.
  kwwyyyyk.
  .kkkkkk..

  @bedtime-cookie
  ..kkkkkk.
  .khhchhhk
  khhhhkkk.
  khchk....
  khhhk....
  khhhhkkk.
  .khchhHHk
  ..kkkkkk.

  @counted-sheep
  ...kk.kk...
  ..keekeekk.
  nnkeeeeeeek
  nnneeeeeeek
  nnneeeeeerr
  .nkeeeeeErr
  ..keeeeEEk.
  ...kkkkkk..
  ...nn..nn..

  @mouse-lamp
  ..kkkk..
  .kgggGk.
  .kgggGk.
  kgggggGk
  kgggggGk
  kkkkkkkk
  .e.oo.e.
  ..kook..
  .kkkkkk.
  .kccCCk.
  ..kkkk..
`);

const woolBasket = parseDrawings(`
  @yarn-ball
  ..kkkkk...
  .klvllvk..
  kllvlvllk.
  kvllvllvk.
  klvvllvlk.
  kllvvvlLk.
  .klllvLk..
  ..kkkkkvv.
  .........v

  @foamy-thimble
  ..kkk..
  .kwwwk.
  kwwwwWk
  kkkkkkk
  kitiTtk
  .ktiTk.
  .kitTk.
  ..kkk..

  @knitted-square
  m.m.m.m.m
  kkkkkkkkk
  kmMmMmMmk
  kmmmmmmmk
  krurururk
  krrrrrrrk
  kmMmMkMmk
  kkkkkkkkk
  m.m.m.m.m

  @escaped-pompom
  .k.kk.k.
  krkrrkrk
  krrurrrk
  .krrrurk
  krurrrrk
  krrrurRk
  .krrRRkr
  ..kkkk.r

  @darning-egg
  ..kkk..
  .kwmwk.
  kmwmwmk
  kmwmwMk
  kkkkkkk
  koooOOk
  .kooOk.
  ..kok..
  ..kok..
  ..kOk..
  ..kkk..

  @patchwork-blanket
  .kkkkkkkkk.
  kvvvgggmmmk
  kvvvgggmmmk
  kuuummmvvkk
  kuuummmvkek
  kkkkkkkkeek
  klllllllkkk
  .kkkkkkkk..
`);

const midnightTea = parseDrawings(`
  @chamomile
  ..kkkk..
  .kgghgk.
  kkghggkk
  kwkkkkwk
  kwwkwwwk
  kwkwwkwk
  .k.kk.k.
  ...a....
  ...a.aa.
  ...aaa..
  ...a....

  @honey-pot
  .......oo
  ..kkkkoo.
  .kggggogk
  .kkggkkkk
  kbbggbbbk
  kbbggbbBk
  kbbbgbBBk
  .kbbbBBk.
  ..kkkkk..

  @warm-stone
  ..kkkkkk..
  .kittrurk.
  kittrurrrk
  kitttrurRk
  ktttrurrRk
  .kttTrurk.
  ..kkkkkk..

  @tea-egg
  .ttt...
  .t.t...
  .ttt...
  ...t...
  ..kkk..
  .kitik.
  kwiiitk
  kititik
  kiitiTk
  .kiTTk.
  ..kkk..

  @smallest-mug
  ..ii.....
  .i..i....
  ...ii....
  kkkkkkk..
  kwyyyykyy
  kyyyyYk.y
  kyyyYYkyy
  .kkkkkk..

  @teacup-bed
  .kkkk.......
  kwwwwkkkkk..
  kwwwkllllk..
  gggggggggg..
  kvwvvvvvVkkk
  kvvvvvvvVk.k
  .kvvvvvVkkk.
  ..kvvvVVk...
  ...kkkkk....
`);

const hardlyUsedDreams = parseDrawings(`
  @winged-shoe
  .......kkkkk
  ...kkkkwwwwk
  ..kgggkwwwk.
  ..kwggkwwwwk
  .kggwgkwwkk.
  kggggwgkkGk.
  kgggggggGGk.
  keeeeeeeeek.
  .kkkkkkkkk..

  @striped-egg
  ...kk...
  ..krrk..
  .krrrrk.
  .keeeek.
  krrrrrRk
  keeeeeEk
  krrrrRRk
  kkkeEkkk
  kgkkkkgk
  kkk..kkk

  @leashed-cloud
  ...kkk.kk..
  .kkwwwkwwk.
  kwwwwwwwwwk
  kwwwwwwwwwk
  kwwwwwwwyyk
  .kkrrrrkkk.
  ...krgk....
  ....r......
  ...r.......
  ..r........
  rr.........

  @square-wheel
  kkkkkkkkk
  ko..o..ok
  k.o.o.o.k
  k..ooo..k
  kooogoook
  k..ooo..k
  k.o.o.o.k
  ko..o..ok
  kkkkkkkkk

  @fish-in-hat
  ...kkkk....
  ...knnk....
  ...krrk....
  .kkkkkkkk.k
  .kqqyqqqkqk
  kqqyqqqqqqk
  kyyqqqqqkqk
  .kyyyQQk.kk
  ..kkkkk....

  @starry-umbrella
  .....kk....
  .....k.k...
  .....k.....
  kkkkkkkkkkk
  knngnnnngnk
  knnnnngnnnk
  .kngnnnnnk.
  .knnnngnnk.
  ..kknnnkk..
  ....kkk....
  .....k.....
`);

const longWinterNap = parseDrawings(`
  @striped-nightcap
  ...kkkk.....
  ..kwwllkkk..
  .kwwllwwllk.
  .kwllwwkkwwk
  .kllwwk..kwk
  kllwwlk.kkkk
  klwwllk.kwwk
  kkkkkkk.kwWk
  kwwwwWk..kk.
  kkkkkkk.....

  @acorn-bowl
  ...kkk...
  .kkkrkkk.
  keeekeeek
  kkkkkkkkk
  kocococok
  .kococOk.
  ..kkkkk..

  @soft-earplugs
  kkk...kkk
  kmmk.kmmk
  kwmk.kwmk
  kmMk.kmMk
  .ky...yk.
  ...yyy...

  @hugging-bottle
  ..kkkk..
  ..kiik..
  ..krrk..
  .krrrrk.
  krwrwrrk
  krwwwrrk
  krrwrrRk
  krururRk
  kururuRk
  krururRk
  .kkkkkk.

  @door-hanger
  .kkkk.
  keeeek
  kekkek
  kk..kk
  kekkek
  keeeek
  kevvek
  kvveek
  kvveek
  kevvEk
  kkkkkk

  @smallest-teddy
  .kk.....
  khhkkkk.
  khhhhhhk
  khkhhkHk
  khheehhk
  .khhhhk.
  khhhhhhk
  khhuuhHk
  khhuuHHk
  khhkkhHk
  .kk..kk.
`);

export const treasures = {
  ...underThePillow,
  ...woolBasket,
  ...midnightTea,
  ...hardlyUsedDreams,
  ...longWinterNap,
};
