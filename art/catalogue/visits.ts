import { readTable } from './read.ts';

/** The animals that visit the diary, as the book orders them. */
export const visitors = readTable<
  | 'id'
  | 'name'
  | 'species'
  | 'pool'
  | 'month'
  | 'fur'
  | 'light'
  | 'mark'
  | 'accent'
  | 'tint'
  | 'deep'
  | 'size'
  | 'stepMs'
  | 'swingMs'
  | 'swings'
  | 'restMs'
  | 'cueAtMs'
  | 'cueMs'
  | 'blinkFromMs'
  | 'blinkToMs'
>('friends');
export type Visitor = (typeof visitors)[number];

export const allTreasures = readTable<
  'id' | 'friend' | 'set' | 'slot' | 'star' | 'name' | 'phrase' | 'line' | 'size' | 'direction'
>('treasures');
export const allSets = readTable<'friend' | 'set' | 'name' | 'places' | 'points' | 'stamp' | 'scene'>('sets');
const allFrames = readTable<'friend' | 'frame' | 'kind' | 'direction' | 'size' | 'info'>('frames');
const moves = readTable<'friend' | 'variant' | 'role' | 'from' | 'move' | 'chance' | 'data'>('cutscenes');

export const sizeOf = (text: string) => text.split(/[x,]/).map(Number) as [number, number];

/** What a friend brings, each by its name in the friend's file. */
export const treasuresOf = (friend: string) =>
  allTreasures
    .filter((row) => row.friend === friend)
    .map((row) => ({ ...row, slug: row.id.slice(friend.length + 1), box: sizeOf(row.size) }));

/** The pictures behind a friend's sets, and where the treasures stand in them: the middle and the lowest row. Guests have none. */
export const scenesOf = ({ id, pool }: Visitor) =>
  allSets
    .filter((row) => row.friend === id && pool !== 'guest')
    .map((row) => ({ ...row, points: row.points.split(' ').map(sizeOf) }));

/** A friend's own row stands for the one that all share. */
function rowsOf(friend: string) {
  const own = allFrames.filter((row) => row.friend === friend);
  const shared = allFrames.filter((row) => row.friend === 'all');
  return [...shared.filter(({ frame }) => !own.some((row) => row.frame === frame)), ...own];
}

/** Every pose lies on one canvas: it looks to the left and stands on this row around this column, in the air on a higher one. */
export const canvas = { size: [32, 28], feet: [20, 26], claws: [20, 14] } as const;
/** Poses that change while a friend sits share a narrower picture, with the friend in its middle. */
const seat = { x: 9, y: 0, w: 23, h: 28 };
const seated = ['idle', 'idle-b', 'blink', 'blink-b', 'cue'];

/** Where a pose lies on the canvas, and where it stands there. Some are others under a second name. */
export const posesOf = (friend: string) =>
  rowsOf(friend)
    .filter(({ kind }) => kind !== 'part')
    .map((row) => {
      const sameAs = row.kind.match(/^same as (.*)$/)?.[1];
      const [w, h] = row.size ? sizeOf(row.size) : canvas.size;
      const view = seated.includes(sameAs ?? row.frame) ? seat : { x: 0, y: 0, w, h };
      return { ...row, view, feet: row.info === 'hangs' ? canvas.claws : canvas.feet, sameAs };
    });
export const partsOf = (friend: string) =>
  rowsOf(friend)
    .filter(({ kind }) => kind === 'part')
    .map((row) => ({ ...row, box: sizeOf(row.size) }));

export const movesOf = (friend: string) => moves.filter((row) => row.friend === friend);

/** What the sitting friend fills: as the table says, above the ground and around its middle. */
export const sittingBox = ({ size }: Visitor) => {
  const [w, h] = sizeOf(size);
  return { x: canvas.feet[0] - Math.floor(w / 2), y: canvas.feet[1] + 1 - h, w, h };
};
