import { box, colour as c, symmetricBlob, group, path, solid } from '../../../model/pieces.ts';

export const fir = () =>
  group([
    solid(box(-8, -14, 16, 15, 4), c.wood),
    solid(symmetricBlob([0, -50], [20, -42], [37, -19], [33, -10], [0, -8]), c.leaf),
    solid(symmetricBlob([0, -72], [17, -61], [30, -41], [26, -33], [0, -31]), c.leaf, [
      path('M-40-32C-30-42-24-32-14-36S4-30 14-36S30-32 40-32V-26H-40Z', { fill: c.milk }),
    ]),
    solid(symmetricBlob([0, -92], [9, -83], [22, -63], [19, -55], [0, -53]), c.leaf, [
      path('M-26-96H26V-76C18-70 12-80 4-75S-12-76-26-70Z', { fill: c.milk }),
    ]),
  ]);
