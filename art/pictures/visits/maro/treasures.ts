import { parseDrawings } from '../pixels.ts';

export const treasures = parseDrawings(`
  @chestnut-burr
  k..k.k..k
  .kakakak.
  kaaaaaaak
  .kakkkak.
  kakcocckk
  kakocccak
  .kakccAk.
  kakaaakAk
  k..k.k..k

  @windfall-apple
  ....kkk.
  ...ckaak
  .kkckkk.
  krrrrrrk
  kwgrrrrk
  kggrrkRk
  krrrrrRk
  .krrRRk.
  ..kkkk..

  @lost-mitten
  ...kkkk.
  ..kyyyyk
  ..kywywk
  kkkyyyyk
  kykywywk
  kyyyyyYk
  .kkyyYYk
  ..keeeek
  ..keeeEk
  ..kkkkky

  @little-lantern
  ...c....
  ...c....
  ..kkkk..
  .krrrrk.
  kgegggGk
  kegggggk
  kggggGGk
  kgggggGk
  .krrrRk.
  ..kkkk..
  ...r....
`);
