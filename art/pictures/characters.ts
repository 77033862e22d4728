import { canvas, faceFrame, frames, headPicture, picture } from '../model/cat.ts';
import { coats, type Character } from '../model/coats.ts';
import type { Arm } from '../model/poses.ts';
import type { Family } from '../machine/entry.ts';

const ids = Object.keys(coats) as Character[];
const frameIds = Object.keys(frames) as (keyof typeof frames)[];

/** One canvas for every layer of every character: they lie exactly on each other. */
const layer = { size: [180, 180], view: canvas } satisfies Partial<Family[string]>;

const waving: Arm[] = [
  [
    [-16, -35],
    [-35, -39],
    [-46, -59],
  ],
  [
    [-16, -35],
    [-37, -37],
    [-50, -55],
  ],
  [
    [-16, -35],
    [-38, -35],
    [-55, -48],
  ],
  [
    [-16, -35],
    [-37, -37],
    [-50, -55],
  ],
];
const resting: Arm = [
  [14.5, -38],
  [20.5, -31],
  [23.3, -24.5],
];

export const characters: Family = {
  ...Object.fromEntries(
    ids.flatMap((character) => [
      [`nollo/characters/${character}.webp`, { ...layer, draw: () => picture({ character }) }],
      [
        `nollo/characters/thumbnails/${character}.webp`,
        { size: [70, 68], draw: () => headPicture('idle', character) },
      ],
    ]),
  ),
  ...Object.fromEntries(
    waving.map((arm, i) => [
      `nollo/characters/nollo-hi-${i + 1}.webp`,
      { ...layer, draw: () => picture({ expression: 'happy', arms: [arm, resting] }) },
    ]),
  ),
};

export const characterFaces: Family = Object.fromEntries(
  ids.flatMap((character) =>
    frameIds.map((frame) => {
      const { shape, cut } = faceFrame(character, frame);
      return [`nollo/characters/face/${character}-${frame}.webp`, { ...layer, cut, draw: () => shape }];
    }),
  ),
);
