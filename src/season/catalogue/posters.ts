import type { Picture } from '@/ui/art/picture';
import { seasonArt } from '@/ui/art/season.generated';

/** A picture of a small room. Its pieces are listed from back to front; positions and sizes are in points. */
export type Poster = { pieces: readonly PosterPiece[] };
export type PosterPiece = {
  id: string;
  art: Picture;
  x: number;
  y: number;
  width: number;
  height: number;
  /** When it pops in, in milliseconds from the start of the season's intro. */
  popAt: number;
};

export const POSTER_ROOM_WIDTH = 310;
export const POSTER_ROOM_HEIGHT = 356;

type Row = readonly [id: string, x: number, y: number, popAt: number];

const posterOf = (pieces: readonly (readonly [...Row, Picture])[]): Poster => ({
  pieces: pieces.map(([id, x, y, popAt, art]) => ({
    id,
    art,
    x,
    y,
    width: art.width,
    height: art.height,
    popAt,
  })),
});

/** For a season that hasn't been released. Only a developers' page shows this picture so far. */
export const WITCHY_ATTIC_POSTER = posterOf([
  ['rug', 57, 195, 1510, seasonArt['room/season/intro/witchy-attic/rug']],
  ['bed', 94.5, 150, 1370, seasonArt['room/season/intro/witchy-attic/bed']],
  ['lamp-ghost', 226.5, 115.5, 1440, seasonArt['room/season/intro/witchy-attic/lamp-ghost']],
  ['garland', 138, 93, 1230, seasonArt['room/season/intro/witchy-attic/garland']],
  ['window', 0, 162, 1300, seasonArt['room/season/intro/witchy-attic/window']],
  ['nollo', 133.5, 243, 1720, seasonArt['room/season/intro/witchy-attic/nollo']],
]);

export const ACORN_CABIN_POSTER = posterOf([
  ['rug', 40, 235, 1510, seasonArt['room/season/intro/acorn-cabin/rug']],
  ['bed', 92, 138, 1370, seasonArt['room/season/intro/acorn-cabin/bed']],
  ['fireplace', 228, 100, 1440, seasonArt['room/season/intro/acorn-cabin/fireplace']],
  ['wreath', 150, 70, 1230, seasonArt['room/season/intro/acorn-cabin/wreath']],
  ['window', 0, 150, 1300, seasonArt['room/season/intro/acorn-cabin/window']],
  ['rocking-chair', 8, 232, 1580, seasonArt['room/season/intro/acorn-cabin/rocking-chair']],
  ['nollo', 133.5, 243, 1720, seasonArt['room/season/intro/acorn-cabin/nollo']],
]);

export const CHRISTMAS_POSTER = posterOf([
  ['window', 44.04, 0, 1300, seasonArt['room/season/intro/christmas/window']],
  ['wreath', 150.12, 4, 1230, seasonArt['room/season/intro/christmas/wreath']],
  ['fireplace', -5.95, 104, 1440, seasonArt['room/season/intro/christmas/fireplace']],
  ['tree', 220.97, 84, 1580, seasonArt['room/season/intro/christmas/tree']],
  ['rug', 40, 252.84, 1510, seasonArt['room/season/intro/christmas/rug']],
  ['bed', 84.28, 118, 1370, seasonArt['room/season/intro/christmas/bed']],
  ['nollo', 91, 214, 1720, seasonArt['room/season/intro/christmas/nollo']],
]);
