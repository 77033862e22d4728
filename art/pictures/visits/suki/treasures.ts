import { parseDrawings } from '../pixels.ts';

const lostMail = parseDrawings(`
  @runaway-stamp
  .k.k.k.k
  kekekeke
  keeeeeek
  .eyyyye.
  keywwyek
  .eywyyqe
  keqyqqek
  keeeeeEk
  .k.k.k.k

  @sealed-envelope
  kkkkkkkkkkk
  kwkwwwwwkwk
  kwwkwwwkwwk
  kwwwrkrwwwk
  kwwwrrrwwwk
  kwwwwrwwwWk
  kwwwwwwwWWk
  kkkkkkkkkkk

  @sealing-wax
  ..kk..
  .krrk.
  krurrk
  krrrrk
  krkrRk
  krkrRk
  .kkrRk
  .kurRk
  .kurRk
  .krRRk
  .kkkk.

  @rainy-postcard
  ....kkkkkk.
  .kkkwwvvvwk
  kwyyywwwwwk
  kwyyywvvwwk
  kwaaywwvwwk
  kwaaawwwvWk
  kwwwwwwkkk.
  kkkkkkkk...

  @parcel-string
  .kkk..kkk.
  kbobkkbobk
  kobobbobok
  kbobkkbobk
  .kkk..kkkb
  .........b
  .......bb.

  @love-letter
  kkkkkkkkk.
  keeeeeeek.
  keeeeeeEkk
  .keererekk
  .kerrrrrek
  kkeerrreek
  keeeereeEk
  keeeeeeek.
  keeeeeEEk.
  kkkkkkkkk.
`);

const ticketsPlease = parseDrawings(`
  @train-ticket
  kkkkkkkkkkk
  kuuuuuuuuuk
  .kuk.urrrk.
  .kuk.uuuuk.
  kuuuuurrUUk
  kkkkkkkkkkk

  @movie-ticket
  kkkkkkkkkk.
  kgggrgggggk
  kgrrrrrggk.
  kggrrrggggk
  kggrgrggGk.
  kggggggGGGk
  kkkkkkkkkk.

  @cloakroom-tag
  ..bbb..
  .b...b.
  ..b.b..
  .kkbkk.
  koo.ook
  kowoook
  koovvOk
  koovvOk
  .koOOk.
  ..kkk..

  @carousel-token
  ..kkkk..
  .kggggk.
  kgcggggk
  kccggcgk
  kgccccgk
  kgccccGk
  .kcggck.
  ..kkkk..

  @ferry-pass
  .kkkkkkkkk.
  kyyyywyyyyk
  kyyywwyyyyk
  kyywwwyyyyk
  kyqqqqqqyYk
  kwyywwyywwk
  .kkkkkkkkk.

  @moon-ticket
  kkkkkkkkkkk
  knnggnnnnnk
  knggnnnenk.
  knggnnnnnnk
  kngggngnnk.
  knngggnnnNk
  kkkkkkkkkkk
`);

const foldedPaper = parseDrawings(`
  @paper-crane
  .......kk...
  .k....kyk...
  kyk..kyyk.k.
  .kyk.kyqkkyk
  .kykkyyqkyk.
  ..kyyyqqyk..
  ..kyyqqyk...
  ...kkqkk....
  .....k......

  @paper-boat
  .....kk.....
  ....kwlk....
  ...kwwllk...
  kkkwwwlllkkk
  kwwkkkkkkllk
  .kwwwwwlllk.
  ..kwwwlllk..
  ...kkkkkk...

  @paper-plane
  ........kkkk
  .....kkkwwwk
  ..kkkwwwwwk.
  kkwwwwwwllk.
  .kkkkkllwk..
  ....klkwwk..
  .....k.kk...

  @paper-frog
  .kk....kk.
  kaakkkkaak
  kakaaaakak
  .kaaaaaak.
  kkaammaakk
  kaaammaaAk
  kakaaaAkak
  kkkkkkkkkk

  @admiral-hat
  .....kk.....
  ....kiik....
  ...kitiik...
  ..kiittiIk..
  .kiiiiiiiIk.
  kittitttittk
  kkkkkkkkkkkk

  @paper-fox
  .k......k.
  khk....khk
  khhkkkkhhk
  khhhhhhhHk
  khhhhhhhHk
  kwhhhhhHWk
  kwwhhhHWWk
  .kwwhhWWk.
  ..kwkkWk..
  ...kkkk...
`);

const betweenTwoPages = parseDrawings(`
  @silk-bookmark
  kkkkk
  kvvvk
  kvgvk
  kgggk
  kgvgk
  kvvvk
  kvvVk
  kvvVk
  kvVVk
  kvkVk
  v.v.v

  @bored-doodle
  kkkkkkkk.
  keeeeeeek
  kevvveeek
  keveevere
  kevvevrgr
  keeeeveek
  kevvveeek
  keeeveeEk
  keekeekEk
  .kk.kk.k.

  @flat-daisy
  ...kkk...
  .kkwwwkk.
  kwwkwkwwk
  kwkggGkwk
  .kwgggwk.
  kwkgGgkwk
  kwwkwkwWk
  .kkwWWkk.
  ..akkk...
  ..a.aa...
  ...aa....

  @shopping-list
  kkkkkkk
  keeeeek
  kettttk
  keeeeek
  ketttek
  keeeeek
  krrrrrk
  keeeeek
  ketttEk
  keeeEEk
  kk.k.kk

  @dog-ear
  kkkkkk...
  keeeekk..
  kettkbbk.
  keeekbbbk
  kettkkkkk
  keeeeeeEk
  kettttEEk
  kk.kk.kkk

  @secret-map
  .kk....kk..
  kbbkkkkbbkk
  kbbabbbbrrk
  kbaaabrrbbk
  kbaaabbbbBk
  kbbcbbbbbBk
  kbbbrrbbBBk
  kbbkkkkbBBk
  .kk....kkk.
`);

const strictlySecret = parseDrawings(`
  @velvet-mask
  .ggggg.ggggg
  gpppppgppppg
  gpk..kpk..pg
  vppkkppkkpPv
  v.ppppgpPP.v
  ...ggg.ggg..

  @ribboned-scroll
  .kkkkrkkkk.
  keeeerreeek
  kebeerreEbk
  keeeerreEEk
  kEEEErrEEEk
  .kkkkrkkkk.

  @brass-keyhole
  ..kkk..
  .kgggk.
  kgwngGk
  kggggGk
  kgkkkGk
  kgkkkGk
  kggkgGk
  kggkgGk
  .kgnGk.
  ..kkk..

  @invisible-ink
  ..kkkk..
  ..kbBk..
  ..kkkk..
  ..kwwk..
  .kwwwwk.
  kwywwwwk
  kwywwwwk
  kwwwwwWk
  kyyyyyYk
  .kkkkkk.

  @false-mustache
  k...kkkk...k
  kk.kcccck.kk
  kckcccccckck
  .kccckkccCk.
  ..kkk..kkk..

  @diary-lock
  ..kkkk..
  .kwttTk.
  .ki..Tk.
  kkkkkkkk
  kggggggk
  kggvvgGk
  kggvvgGk
  .kggGGk.
  ..kgGk..
  ...kk...
`);

export const treasures = {
  ...lostMail,
  ...ticketsPlease,
  ...foldedPaper,
  ...betweenTwoPages,
  ...strictlySecret,
};
