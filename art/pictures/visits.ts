import { existsSync } from 'node:fs';
import {
  partsOf,
  posesOf,
  scenesOf,
  sizeOf,
  treasuresOf,
  visitors,
  type Visitor,
} from '../catalogue/visits.ts';
import type { Entry, Family } from '../machine/entry.ts';
import { edged } from '../machine/edged.ts';
import { pack } from '../machine/pack.ts';
import { group, path, place, type Shape } from '../model/shapes.ts';
import { coatOf, things } from './visits/colours.ts';
import { boundsOf, pixelShape, widthOf, type Grid } from './visits/pixels.ts';
import { sceneShape, type Scene } from './visits/scenery.ts';

type Sprite = Entry & { draw?: () => Shape };
type Sprites = Record<string, Sprite>;

/** What a friend's file gives; before it is there, nothing is drawn. */
async function drawn<Drawing>(
  file: string,
  kind: string,
  known: string[],
): Promise<Record<string, Drawing>> {
  const url = new URL(`./visits/${file}.ts`, import.meta.url);
  if (!existsSync(url)) return {};
  const drawings = ((await import(url.href)) as Record<string, Record<string, Drawing>>)[kind] ?? {};
  const strays = Object.keys(drawings).filter((name) => !known.includes(name));
  if (strays.length) throw new Error(`The catalogue has no ${strays.join(', ')} in ${file}`);
  return drawings;
}

const pixels = (
  [w, h]: [number, number],
  shape: (() => Shape) | undefined,
  more: Partial<Entry>,
): Sprite => ({
  size: [w, h],
  density: 1,
  view: { x: 0, y: 0, w, h },
  draw: shape,
  ...more,
});

/** Above the ground and around the middle, as large as the table says. */
export const sittingBox = ({ size }: Visitor) => {
  const [w, h] = sizeOf(size);
  return { x: 20 - Math.floor(w / 2), y: 27 - h, w, h };
};

const sameBox = (a: object, b: object) => JSON.stringify(a) === JSON.stringify(b);

export async function figureOf(friend: Visitor): Promise<Sprites> {
  const [rows, parts] = [posesOf(friend.id), partsOf(friend.id)];
  const file = `${friend.id}/poses`;
  const poses = await drawn<Grid>(
    file,
    'poses',
    rows.map(({ frame }) => frame),
  );
  const loose = await drawn<Grid>(
    file,
    'parts',
    parts.map(({ frame }) => frame),
  );
  const paints = coatOf(friend);
  const shapeOf = (grid: Grid | undefined) => grid && (() => pixelShape(grid, paints));
  const box = sittingBox(friend);
  const fault =
    poses.idle &&
    !sameBox(boundsOf(poses.idle), box) &&
    `sits in ${JSON.stringify(boundsOf(poses.idle))} instead of ${JSON.stringify(box)}`;
  return Object.fromEntries([
    ...rows
      .filter(({ sameAs }) => !sameAs)
      .map(({ frame, direction }) => [
        frame,
        pixels([32, 28], shapeOf(poses[frame]), {
          brief: direction,
          pixels: { fault: (frame === 'idle' && fault) || undefined },
        }),
      ]),
    ...parts.map(({ frame, direction, box: size }) => [
      frame,
      pixels(size, shapeOf(loose[frame]), {
        brief: direction,
        pixels: { fault: misfit(loose[frame], size) },
      }),
    ]),
  ]) as Sprites;
}

const misfit = (grid: Grid | undefined, [w, h]: [number, number]) =>
  grid && (widthOf(grid) !== w || grid.length !== h)
    ? `is ${widthOf(grid)} × ${grid.length} instead of ${w} × ${h}`
    : undefined;

export async function findsOf(friend: Visitor): Promise<Sprites> {
  const rows = treasuresOf(friend.id);
  const grids = await drawn<Grid>(
    `${friend.id}/treasures`,
    'treasures',
    rows.map(({ slug }) => slug),
  );
  return Object.fromEntries(
    rows.map(({ slug, name, direction, box }) => {
      const grid = grids[slug];
      return [
        slug,
        pixels(box, grid && (() => pixelShape(grid, things)), {
          brief: `${name}, ${box.join(' × ')}: ${direction}`,
          pixels: { edge: true, fault: misfit(grid, box) },
        }),
      ];
    }),
  );
}

export async function sceneryOf(friend: Visitor): Promise<Sprites> {
  const rows = scenesOf(friend);
  const scenes = await drawn<Scene>(
    `${friend.id}/scenes`,
    'scenes',
    rows.map(({ set }) => set),
  );
  return Object.fromEntries(
    rows.map(({ set, name, scene }) => {
      const drawing = scenes[set];
      return [
        `set${set}`,
        pixels([123, 64], drawing && (() => sceneShape(drawing)), { brief: `${name}: ${scene}`, pixels: {} }),
      ];
    }),
  );
}

/** Scenes as the album shows them: with what stands in them. */
export async function furnishedScenesOf(friend: Visitor): Promise<Family> {
  const [scenes, finds] = [await sceneryOf(friend), await findsOf(friend)];
  return files(
    friend.id,
    Object.fromEntries(
      scenesOf(friend).map(({ set, points }) => {
        const entry = scenes[`set${set}`];
        const standing = treasuresOf(friend.id)
          .filter((row) => row.set === set)
          .map(({ slug, box: [w, h] }, i) => {
            const [x, y] = points[i] ?? [0, 0];
            const find = finds[slug]?.draw?.();
            return place(
              find ? edged(find) : path(`M1 0h${w - 2}v1h1v${h - 1}h-${w}v-${h - 1}h1z`, { fill: '#0003' }),
              {
                x: x - Math.floor(w / 2),
                y: y + 1 - h,
              },
            );
          });
        const draw = entry?.draw;
        return [`set${set}`, { ...entry, draw: draw && (() => group([draw(), ...standing])) }];
      }),
    ),
  );
}

const files = (friend: string, sprites: Sprites): Family =>
  Object.fromEntries(Object.entries(sprites).map(([name, entry]) => [`${friend}/${name}.webp`, entry]));

/** Poses, parts and treasures of one friend, for looking at them. */
export const drawnFor = async (friend: Visitor): Promise<Family> =>
  files(friend.id, { ...(await figureOf(friend)), ...(await findsOf(friend)) });

/** What stands in for a drawing that isn't there yet. */
const standIn = ({ size: [w, h] }: Entry): Shape =>
  path(`M1 0h${w - 2}v1h1v${h - 2}h-1v1h-${w - 2}v-1h-1v-${h - 2}h1z`, { fill: things.l ?? '' });

/** All sprites of a sheet on one picture. */
function sheetOf(sprites: Sprites, widest: number): Entry {
  const { rects, size } = layoutOf(sprites, widest);
  return pixels(
    size,
    () =>
      group(
        Object.entries(sprites).map(([name, entry]) => {
          const [x, y] = rects[name] ?? [0, 0];
          return place(entry.draw?.() ?? standIn(entry), { x, y });
        }),
      ),
    {},
  );
}

const layoutOf = (sprites: Sprites, widest: number) =>
  pack(Object.fromEntries(Object.entries(sprites).map(([name, { size }]) => [name, size])), widest);

export async function sheets(): Promise<Family> {
  const entries = visitors.map(async (friend) => {
    const scenes = await sceneryOf(friend);
    return [
      [`gifts/${friend.id}-frames.webp`, sheetOf(await figureOf(friend), 263)],
      [`gifts/${friend.id}-treasures.webp`, sheetOf(await findsOf(friend), 128)],
      ...(Object.keys(scenes).length ? [[`gifts/${friend.id}-scenes.webp`, sheetOf(scenes, 123)]] : []),
    ];
  });
  return Object.fromEntries((await Promise.all(entries)).flat()) as Family;
}
