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

const allTreasures = readTable<
  'id' | 'friend' | 'set' | 'slot' | 'star' | 'name' | 'phrase' | 'line' | 'size' | 'direction'
>('treasures');
const allSets = readTable<'friend' | 'set' | 'name' | 'places' | 'points' | 'stamp' | 'scene'>('sets');
const allFrames = readTable<'friend' | 'frame' | 'kind' | 'direction' | 'size'>('frames');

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

const rowsOf = (friend: string) => [
  ...allFrames.filter((row) => row.friend === 'all'),
  ...allFrames.filter((row) => row.friend === friend),
];
/** Some poses are others under a second name. */
export const posesOf = (friend: string) =>
  rowsOf(friend)
    .filter(({ kind }) => kind !== 'part')
    .map((row) => ({ ...row, sameAs: row.kind.match(/^same as (.*)$/)?.[1] }));
export const partsOf = (friend: string) =>
  rowsOf(friend)
    .filter(({ kind }) => kind === 'part')
    .map((row) => ({ ...row, box: sizeOf(row.size) }));
