import { parseDrawings } from '../pixels.ts';

const caughtInFlight = parseDrawings(`
  @petal
  ...kkkkk
  .kkuuuuk
  .kuuuukk
  kuwuuuk.
  kuuuuuUk
  krruUUk.
  kkkkkk..

  @seed
  ..kk..
  .knnk.
  .kwnk.
  knwnwk
  knwnwk
  knwnwk
  knwnWk
  .kwnk.
  ..kk..

  @ribbon
  .kkkk......
  krwrrkk....
  .krrrrrk.kk
  krrkrrrrkrk
  kkk.krrrrRk
  .....kkrRk.
  .......kRRk
  ........kkk

  @feather
  .....kkkkk.
  ...kkllllek
  ..kllllekk.
  .klllellllk
  .kllelllkk.
  kkeLLLkk...
  ee.kkk.....

  @soap-bubble
  ..yyyyy..
  .ywwwwwy.
  ywyywwwrq
  ywyywwwrq
  ywwwwwwrq
  ywwwwwwwq
  ymwwwwwwq
  .qmmwwwq.
  ..qqqqq..

  @glass-bead
  ..kkkk..
  .kmaaak.
  kmwwaaak
  kawwnnak
  kaaannak
  kaaaaaAk
  .kaaAAk.
  ..kkkk..
`);

const overTheGarden = parseDrawings(`
  @dandelion-puff
  ..k.k.k..
  .kwkwkwk.
  kwwwwwwwk
  .kwiwiwk.
  kwwibiwwk
  .kwwbwwk.
  kwkwbwkwk
  .k.kak.k.
  ....a....
  ...aa....
  ....a....

  @lavender
  ..kk..
  .klvk.
  kvvvVk
  .kvVk.
  klvvVk
  .kvVk.
  klvvVk
  .kkkk.
  a.aa..
  .aa.a.
  ..aa..

  @pollen-ball
  ..k.k.g
  .kgkgk.
  kggwggk
  .kghggk
  kgggghk
  .kGgGk.
  ..k.k..

  @sweet-pea
  .kkk.kkk.
  kuuukuuuk
  kuuuuuuuk
  .kuurruk.
  kkrrrrrkk
  kUrrrrrUk
  .kkrrrkk.
  ...kak...
  .aa.a....
  a..aa....

  @honey-drop
  kkkkkkk
  kgkgkGk
  .kkhkk.
  ...h...
  ..khk..
  .khhhk.
  kwhhhhk
  kwhhhHk
  .khhHk.
  ..kkk..

  @paper-butterfly
  .kkk...kkk.
  kyyyk.kyyyk
  kywyyvyyqyk
  kyyqyvyqyyk
  .kyyyvyyyk.
  ..kyYvYyk..
  .kyyYvYyyk.
  .kyYk.kYyk.
  ..kk...kk..
`);

const betweenTheClouds = parseDrawings(`
  @kite-tail
  rr.rr...
  .rkr....
  rr.rr...
  ...t....
  ...gg.gg
  ....gkg.
  ...gg.gg
  ....t...
  .aa.aa..
  ..aka...
  .aa.aa..

  @cloud-scrap
  ....kkk....
  .kkkwwwkkk.
  kwwwwwwwwwk
  kwwwwwwwkk.
  kwywwwywwwk
  kyyywyyyyk.
  .kkkkkkkk..

  @raindrop
  ...k...
  ..kyk..
  ..kyk..
  .kyyyk.
  kywyyyk
  kywyyqk
  kyyyqqk
  .kkkkk.
  q.....q
  .qqqqq.

  @runaway-balloon
  ..kkk..
  .krrrk.
  krwrrrk
  krwrrrk
  krrrrRk
  .krrRk.
  ..kRk..
  ..kkk..
  ...t...
  ..t....
  ...tt..

  @sun-patch
  ...kkkkkkkk
  ..kggeggggk
  ..kggegggk.
  .keeeeeeek.
  .kggegggGk.
  kkkgegGGk..
  kbkeeggGk..
  .kkkkkkkk..

  @rainbow-end
  .kkkkk.....
  krrrrrkk...
  kggggrrrk..
  kmmmggrrrk.
  kvvvmmgrrk.
  .kkkvvmgrk.
  ...kkvmgrk.
  ..kwwkwwkwk
  .kwwwwwwwyk
  ..kkkkkkkk.
`);

const afterTheParty = parseDrawings(`
  @last-confetti
  rr...gg..
  rr...gg.v
  ...q.....
  .......aa
  .gg.r..aa
  .gg......
  ....vv..r
  .q..vv...

  @paper-umbrella
  ....k......
  ..kkkkkk...
  .kvevvevkk.
  kvvevvvevvk
  kvevvvvvevk
  kVkVVkVVkVk
  .k.kkokk.k.
  ......o....
  ......o....
  .......o...
  .......o...

  @curly-streamer
  .kkkk..
  kggggk.
  .kkkggk
  .kkgGk.
  kggkk..
  kGgggk.
  .kkkggk
  .kkgGk.
  kggkk..
  kGgggk.
  .kkkkk.

  @party-horn
  ......kk....
  .kkk..krkk..
  kmmmkkkrwrkk
  kmkmmmmrwrwk
  kmmkkkkrwrkk
  .kk...krkk..

  @birthday-candle
  ..i..
  ...i.
  ..i..
  ..k..
  .kkk.
  .kyk.
  .kwk.
  .kyk.
  .kwk.
  kbbok
  .kkk.

  @bright-sparkler
  h...h...h.
  ..g.g.g...
  ...ggg....
  hgggwgggh.
  ...ggg...h
  ..g.g.g...
  h..th..h..
  ...t......
  ..t.......
  ..t.......
  .t........
`);

const warmWind = parseDrawings(`
  @hibiscus
  ...kkkk...
  .kkkrukkk.
  kurrkrrruk
  krrrrRrrRk
  .krrRghrk.
  .krrrRghk.
  krrrkrrghk
  kurkkkrRkg
  akkk..kkk.
  aa........

  @paper-fan
  ..kk.k.kk..
  .kmmkekmmk.
  kemmeeemmek
  kmemmemmemk
  kkmememEmkk
  ..kkmemkk..
  ....kvk....
  ....kvk....

  @orange-slice
  kkkkkkkkkkk
  khhehhhehhk
  khhhehehhhk
  kHhhhehhhHk
  .kHhhehhHk.
  ..kHHHHHk..
  ...kkkkk...

  @palm-tip
  ...kkkkk...
  ..kaaaaakk.
  .kamkakaaak
  kakakakakak
  kakakakakak
  .ckk.k.kakk
  .c......k..
  cc.........
  c..........

  @coconut-cup
  ......rr..
  .....r....
  .uu..r....
  uguukrkkk.
  kuukwrwwwk
  kkwwwwwwkk
  kckkkkkkck
  kccccccCCk
  kcoccccCCk
  .kccccCCk.
  ..kkkkkk..

  @hang-glider
  .....kk.....
  ...kkggkk...
  .kkvvggvvkk.
  kvvvvggvvVVk
  kkkkkggkkkkk
  ....t..t....
  ...t....t...
  ...tttttt...
`);

export const treasures = {
  ...caughtInFlight,
  ...overTheGarden,
  ...betweenTheClouds,
  ...afterTheParty,
  ...warmWind,
};
