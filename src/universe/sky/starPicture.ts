import type { StarPosition } from '../wiki/store/WikiStore';
import { fitPositions, makeRoomForNames } from './layoutNoteGraph';
import { seatStars } from './seatStars';
import type { UniverseGraph } from './universeGraph';

/** The room that a star needs with its name. */
const STAR_BOX = { width: 118, height: 82 };
const MARGIN = 0.14;
const SMALLEST_STAR = 16;
export const LARGEST_STAR = 38;
const LINKS_EACH = 2;
const FAR = 260;

export type PictureStar = StarPosition & { id: string; name: string; size: number; isQuiet: boolean };
type PictureLink = { from: StarPosition; to: StarPosition };
export type StarPicture = {
  width: number;
  height: number;
  stars: readonly PictureStar[];
  links: readonly PictureLink[];
};

/** The stars as they are drawn: a picture as large as the view, or larger where there are many. */
export function makeStarPicture(
  { stars, edges }: UniverseGraph,
  places: ReadonlyMap<string, StarPosition>,
  { view, quiet }: { view: { width: number; height: number }; quiet: ReadonlySet<string> },
): StarPicture {
  const shown = new Map(
    stars.flatMap(({ entity }): [string, StarPosition][] => {
      const place = places.get(entity.id);
      return place ? [[entity.id, place]] : [];
    }),
  );
  const needed = shown.size * STAR_BOX.width * STAR_BOX.height * 1.7;
  const growth = Math.max(1, Math.sqrt(needed / Math.max(1, view.width * view.height)));
  const [width, height] = [view.width * growth, view.height * growth];
  const fitted = fitPositions(shown, { width, height, margin: MARGIN });
  const points =
    makeRoomForNames(fitted, STAR_BOX) ?? seatStars(fitted, { area: { width, height }, room: STAR_BOX });
  const most = Math.max(1, ...stars.map(({ memoryCount }) => memoryCount));
  const drawn = stars.flatMap(({ entity: { id, name }, memoryCount }): PictureStar[] => {
    const point = points.get(id);
    const size = SMALLEST_STAR + (LARGEST_STAR - SMALLEST_STAR) * Math.sqrt(memoryCount / most);
    return point ? [{ id, name, ...point, size, isQuiet: quiet.has(id) }] : [];
  });
  const byId = new Map(drawn.map((star) => [star.id, star]));
  const pairs = edges.flatMap(({ source, target }) => {
    const [a, b] = [byId.get(source), byId.get(target)];
    return a && b ? [{ a, b, length: Math.hypot(b.x - a.x, b.y - a.y) }] : [];
  });
  return {
    width,
    height,
    stars: drawn,
    links: nearest(pairs).flatMap(({ a, b }) => threadBetween(a, b) ?? []),
  };
}

type Pair = { a: PictureStar; b: PictureStar; length: number };

/** Joins each star with those next to it; all its links would cover the others. */
function nearest(pairs: readonly Pair[]): Pair[] {
  const counts = new Map<string, number>();
  const countOf = ({ id }: PictureStar) => counts.get(id) ?? 0;
  return pairs
    .toSorted((one, other) => one.length - other.length)
    .filter(({ a, b, length }) => {
      // What is far away is joined only where a star would stand alone.
      if (Math.min(countOf(a), countOf(b)) >= (length > FAR ? 1 : LINKS_EACH)) return false;
      for (const star of [a, b]) counts.set(star.id, countOf(star) + 1);
      return true;
    });
}

/** A link leaves both stars and their names free. */
function threadBetween(a: PictureStar, b: PictureStar): PictureLink | null {
  const length = Math.hypot(b.x - a.x, b.y - a.y);
  const [ux, uy] = [(b.x - a.x) / length, (b.y - a.y) / length];
  const gapOf = ({ size }: PictureStar, down: number) => size / 2 + (down > 0.3 ? 30 : 8);
  const [start, end] = [gapOf(a, uy), length - gapOf(b, -uy)];
  if (!(end > start)) return null;
  return {
    from: { x: a.x + ux * start, y: a.y + uy * start },
    to: { x: a.x + ux * end, y: a.y + uy * end },
  };
}
