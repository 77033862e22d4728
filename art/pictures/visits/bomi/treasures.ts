import { parseDrawings } from '../pixels.ts';

const morningSong = parseDrawings(`
  @bicycle-bell
  ....k....
  ..kkikk..
  .kiwittk.
  kiwiittTk
  kiiittTTk
  kkkkkkkkk
  tt.ktTk..
  .ttkkkk..

  @tin-whistle
  kkkkkkkkk..
  kgggkgggGkg
  kkkkgwkkgGk
  ...kgkkkgGk
  ...kggggGk.
  ....kkkkk..

  @round-bell
  ..kkk..
  ..kgk..
  .kgggk.
  kgwgggk
  kggggGk
  kkkkkkk
  .kgkGk.
  ..kkk..

  @singing-spoon
  ..kk..
  .kiik.
  ykwiky
  ykiiky
  .kitk.
  ..kk..
  ..it..
  ..it..
  ..it..
  ..it..
  ..tt..

  @tin-rooster
  ..r.r.....
  .krrrk.kk.
  .kggk.krrk
  hkggk.krRk
  .kgggkkgRk
  .rgwggtgGk
  .kggttttGk
  ..kggtgGk.
  ...kkkkk..
  ...h..h...
  ..hh.hh...

  @tuning-fork
  kt.tk
  ki.ik
  ki.tk
  kt.tk
  kt.tk
  kttTk
  .kTk.
  .ktk.
  .ktk.
  .ktk.
  ..k..
`);

const littleOrchestra = parseDrawings(`
  @silver-triangle
  ....r.....
  ....r.....
  ....i.....
  ...i.t....
  ...i.t...o
  ..i...t..o
  ..i...t.o.
  .i.....to.
  .t......o.
  tttttt.o..

  @bean-maraca
  ..kkkk..
  .kggggk.
  kgwggggk
  krggrggk
  kgrrgrrk
  .kgggGk.
  ..kkkk..
  ...oO...
  ...oO...
  ...oO...
  ...kk...

  @moody-harmonica
  .kkkkkkkkkk.
  krwiiiiiitrk
  krkikikikiRk
  krttttttTTRk
  .kkkkkkkkkk.

  @pocket-drum
  .......koo
  .kkkkkkook
  keeeeeoeek
  kkkkkkkkkk
  kgyyygyyYg
  kygygygYgk
  kyygyyygYk
  .kkkkkkkk.

  @baton
  kk....yyy..
  kekk.....y.
  .kkekk....y
  ...kkekkkk.
  .....kkoook
  .......kkkk

  @early-trumpet
  kk..k.k.k...
  kgk.k.k.k...
  kggkkkkkkkkk
  kwgggggggggk
  kggkgkkkkGkk
  kGk.kgggGk..
  kk...kkkk...
`);

const nestBuilding = parseDrawings(`
  @blue-thread
  .qqq..qqq.
  q...qq...q
  q...QQ...q
  .q.q..q.q.
  ..Q....Qqq
  .q.q..q...
  q...qq....

  @straw-braid
  g.kkkkkkkk.g
  .rgkggkggkr.
  grhgkhgkhgrg
  .rkggkggkGr.
  g.kkkkkkkk.g

  @wool-tuft
  ..kk.kk.a
  .kwwkwwka
  kwllwwwka
  kwwlwllwk
  .kwwwwlwk
  kwllwwwLk
  kwwlkwLk.
  .kkk.kk..

  @foil-scrap
  ...kk....
  kkkwik...
  kwwiiykkk
  .kiywiiwk
  .kyiiwwik
  kiwwyiIk.
  kkkIiIk..
  ...kkkk..

  @forked-twig
  kk.....kk.
  krk...krrk
  .kck..kck.
  .kck.kck..
  ..kckckkk.
  ..kcckkaak
  ...kckaak.
  ...kckkk..
  ...kCk....
  ...kkk....

  @blue-eggshell
  .k..k..k.
  kwkkwkkwk
  kywyywyyk
  kyyyyyoyk
  kyoyyyyYk
  .kyyyyYk.
  ..kkkkk..
`);

const firstOfSpring = parseDrawings(`
  @little-snowdrop
  .aaa...
  a...a..
  a..kak.
  a.kwwwk
  a.kwwlk
  a.kwwlk
  a.kakak
  a..k.k.
  a......
  aa.a...
  .aaa...

  @willow-puff
  ..kk..
  .kwik.
  .kitk.
  ..kk..
  .k.c..
  kwkc..
  kikck.
  .kckwk
  ..ckik
  ..c.k.
  ..c...

  @tulip-bulb
  ...kk...
  ..kaak..
  ..kaak..
  .khhhhk.
  khehhHhk
  khehhHHk
  khhehHHk
  .khhHHk.
  ..kkkk..
  .b.b.b..

  @last-icicle
  .kkkk.
  kwwwwk
  kwwwwk
  .kwyk.
  .kwyk.
  .kyqk.
  .kyk..
  ..k...
  ......
  ..y...
  ..q...

  @green-shoot
  kk...kk
  kak.kak
  kaakaak
  .kaaAk.
  ..kaAk.
  ..kaAk.
  .ckaAc.
  ccccccC
  .cccCC.

  @first-crocus
  .k.kk.k.
  kvkggkvk
  kvvvvvvk
  kvvvvvVk
  kvvvvVVk
  .kvvVVk.
  ..kkkk..
  a..aa..a
  a..aa..a
  .a.aa.a.
  yywwwwyy
`);

const songsFromFar = parseDrawings(`
  @humming-shell
  ....kkkkk..
  ..kkuwuuuk.
  .kkuukkkuuk
  kppkukuukuk
  kpppkuuukuk
  kpppkkkkuUk
  .kppuuuUUk.
  ..kkkkkkk..

  @wind-chime
  ....h....
  ...h.h...
  .kkkkkkk.
  kgwggggGk
  .kkkkkkk.
  .t.t.t.t.
  .t.t.t.t.
  .t.t.t.t.
  ...t.t.t.
  .....t.t.
  .......t.

  @thumb-piano
  ..ititi..
  .kititik.
  kotititok
  knnnnnnnk
  kootitook
  kookkkook
  kookkkoOk
  koooooOOk
  .kkkkkkk.

  @music-sheet
  kkkkkk..
  keeeekk.
  kevevevk
  kvivivik
  keeeeeek
  kevevevk
  kvivivik
  keeeeeek
  kiiiiiEk
  kkkkkkkk

  @castanets
  ..kkkkk..
  .kooooCk.
  kooooocCk
  kkkkkoccr
  ....kkkrr
  kkkkkoccr
  kocoocCCk
  .koccCCk.
  ..kkkkk..

  @music-box
  ..kkkkkk...
  .kvvgvvVk..
  .kvgggvVk..
  .kvgvgvVk.r
  kkkkkkkkk.g
  klwllllLk.g
  klllllLLkgg
  kllllLLLk..
  kkkkkkkkk..
`);

export const treasures = {
  ...morningSong,
  ...littleOrchestra,
  ...nestBuilding,
  ...firstOfSpring,
  ...songsFromFar,
};
