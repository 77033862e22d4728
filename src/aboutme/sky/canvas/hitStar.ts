import type { Box, Point } from '../layout/boxes';
import type { CameraPlace } from '../layout/cameraMoves';
import { aboutMeNameBox, type NameSide } from '../layout/names';

/** In points: as wide as a fingertip needs. */
const REACH = 26;

type Drawn = {
  stars: readonly { id: string; text: string }[];
  positions: ReadonlyMap<string, Point>;
  sides?: ReadonlyMap<string, NameSide>;
  /** Names that aren't shown can't be touched either. */
  isNamed: (id: string) => boolean;
};

/** The star under a finger: the nearest one, else the one whose name was touched. */
export function hitStar(
  tap: Point,
  { x, y, scale }: CameraPlace,
  { stars, positions, sides, isNamed }: Drawn,
): string | null {
  const seen = stars.flatMap((star) => {
    const at = positions.get(star.id);
    if (!at) return [];
    const point = { x: at.x * scale + x, y: at.y * scale + y };
    return [{ ...star, point, distance: Math.hypot(point.x - tap.x, point.y - tap.y) }];
  });
  const nearest = seen.toSorted((a, b) => a.distance - b.distance)[0];
  if (nearest && nearest.distance <= REACH) return nearest.id;
  const named = seen.find(
    ({ id, text, point }) => isNamed(id) && holds(aboutMeNameBox(text, point, sides?.get(id)), tap),
  );
  return named?.id ?? null;
}

const holds = (box: Box, { x, y }: Point) =>
  x >= box.x && x <= box.x + box.width && y >= box.y && y <= box.y + box.height;
