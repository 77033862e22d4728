import { bodies, canvas, face, paw, raisedArms, seated, type Mien } from '../body.ts';
import { art } from '../pixels.ts';

const head = art(`
  ....kk.....kk....
  ...kffk...kffk...
  ...kfmfkkkfmfk...
  ..kffffffffffFk..
  .kfflllffflllfFk.
  .kflmmmflfmmmlFk.
  kflmmmmlllmmmmlFk
  kfmmmmmlllmmmmmFk
  kllmmmmlklmmmmlFk
  .klllmllkllmllFFk
  ..kkllllllllFFk..`);

const tail = art(`
  ...kk.
  ..kffk
  ..kmmk
  ..kffk
  ..kmmk
  .ffffk
  fmmmk.
  .fffk.
  .kmmk.
  .kfk..
  .kk...`);

const sitting = ({ look, down }: Mien, arm?: 0 | 1) =>
  canvas(
    [tail, 24, 12],
    ...(arm === undefined
      ? []
      : [[raisedArms[arm], arm ? 3 : 5, arm ? 10 : 9] as [typeof tail, number, number]]),
    [bodies.large, 10, 18],
    [
      face(head, look, {
        at: [
          [4, 6],
          [11, 6],
        ],
        masked: true,
      }),
      10,
      7 + down,
    ],
  );

export const poses = {
  ...seated(sitting),
};
export const parts = { paw };
