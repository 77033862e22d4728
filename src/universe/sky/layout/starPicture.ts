import type { StarPosition } from '../../wiki/store/WikiStore';
import { linkStars, type PictureLink, type PictureStar } from './linkStars';
import { spreadStars } from './spreadStars';
import type { UniverseGraph } from '../universeGraph';

const SMALLEST_STAR = 16;
export const LARGEST_STAR = 38;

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
  const { width, height, points } = spreadStars(shown, view);
  const most = Math.max(1, ...stars.map(({ memoryCount }) => memoryCount));
  const drawn = stars.flatMap(({ entity: { id, name }, memoryCount }): PictureStar[] => {
    const point = points.get(id);
    const size = SMALLEST_STAR + (LARGEST_STAR - SMALLEST_STAR) * Math.sqrt(memoryCount / most);
    return point ? [{ id, name, ...point, size, isQuiet: quiet.has(id) }] : [];
  });
  return { width, height, stars: drawn, links: linkStars(drawn, edges) };
}
