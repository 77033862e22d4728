import { headPicture, headPoints, picture } from '../model/cat.ts';
import { earShapes } from '../model/coats.ts';
import { colour as c, solid } from '../model/palette.ts';
import { blob, group, oval, pair, path, place, rect, type Point, type Shape } from '../model/shapes.ts';
import type { Entry, Family } from '../machine/entry.ts';
import { writing } from './scenes.ts';

const on = (ground: string, ...shapes: Shape[]) =>
  group([rect(-40, -40, 180, 180, 0, { fill: ground }), ...shapes]);

const raisedBrush: Point[] = [
  [8, -11],
  [30, -8],
  [46, -20],
  [46, -38],
  [52, -58],
];
/** Up to its belly in the ink that it writes with. */
const inInk = (ground: string, ink: string, turn: number) =>
  on(
    ground,
    place(picture({ tail: raisedBrush }), { x: turn ? 54 : 43, y: turn ? 109 : 107, scale: 0.92, turn }),
    solid(
      'M-40 81C-30 88 -20 88 -9 83C4 76 16 88 31 82C46 76 58 88 73 82C86 77 96 86 109 80C120 75 130 84 140 80V140H-40Z',
      ink,
    ),
  );

const grounds = {
  default: [c.lilac, c.violet],
  pink: ['#FFD3D6', c.rose],
  blue: ['#CFE6FA', c.blue],
  night: ['#2B2440', c.plum],
} as const;
const drawings: Record<string, () => Shape> = {
  ...Object.fromEntries(
    Object.entries(grounds).flatMap(([colour, [ground, ink]]) => [
      [`tilt-${colour}`, () => inInk(ground, ink, -10)],
      [`straight-${colour}`, () => inInk(ground, ink, 0)],
    ]),
  ),
  classic: () => on(c.violet, place(headPicture('okay'), { x: 50, y: 54, scale: 1.32 })),
};

/** Android cuts its own shape out of a larger picture, and moves that a little. */
const AROUND = { x: -35, y: -35, w: 170, h: 170 };

/** Beside a notification, Android shows only the outline of a picture. */
const faceCutOut = () => {
  const white = { fill: '#FFFFFF' };
  const eyes = oval(-16, 4, 4.6, 6) + oval(16, 4, 4.6, 6);
  return group(
    [pair(path(blob(...(earShapes.cat.outline as Point[])), white)), path(blob(...headPoints.wide), white)],
    {
      without: eyes,
    },
  );
};

/** What stands on the phone's home screen: opaque and square, since the phone rounds the corners itself. */
export const appIcons: Family = {
  ...Object.fromEntries(
    Object.entries(drawings).flatMap(([id, draw]): [string, Entry][] => {
      const view = { x: 0, y: 0, w: 100, h: 100 };
      return [
        [`app-icons/${id}.png`, { size: [1024, 1024], density: 1, view, draw }],
        [`app-icons/thumbs/${id}.webp`, { size: [80, 80], view, draw }],
        [`app-icons/android/${id}.png`, { size: [432, 432], density: 1, view: AROUND, draw }],
      ];
    }),
  ),
  /** While the phone starts the app; the same picture stands there until the first screen comes. */
  'app-icons/splash.png': { size: [228, 184], draw: writing },
  'app-icons/notification.png': {
    size: [96, 96],
    density: 1,
    view: { x: -45, y: -47.5, w: 90, h: 90 },
    draw: faceCutOut,
  },
};
