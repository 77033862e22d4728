import type { StarPosition } from '../../wiki/store/WikiStore';
import {
  type Arrange,
  arrangeInRows,
  fitToArea,
  type Places,
  type Size,
  stretchToArea,
} from './arrangements';
import { makeRoomForNames } from './makeRoomForNames';
import { growthForSeats, seatStars } from './seatStars';
import { starRoom } from './starRoom';

type Attempt = {
  arrange: Arrange;
  /** The zoom at which the picture opens. Zooming out makes stars smaller, but not their names. */
  scale?: number;
  /** How many times wider and higher than the view the picture is. The user has to pan to see all of it. */
  growth?: number;
};

const looseRows = arrangeInRows(0.6);
const straightRows = arrangeInRows(0.3);

/**
 * The ways to arrange stars, in order of preference. Changing them, or the sizes and margins that they use, moves the
 * stars in the skies of existing users, who know where to find them.
 */
const ATTEMPTS: readonly Attempt[] = [
  // All stars are visible at once, and keep their constellation.
  { arrange: fitToArea },
  { arrange: stretchToArea },
  { arrange: fitToArea, scale: 0.9 },
  { arrange: stretchToArea, scale: 0.9 },
  { arrange: fitToArea, scale: 0.8 },
  { arrange: stretchToArea, scale: 0.8 },
  // All stars are still visible at once, but only roughly where they were.
  { arrange: looseRows },
  { arrange: looseRows, scale: 0.9 },
  { arrange: looseRows, scale: 0.8 },
  { arrange: straightRows },
  { arrange: straightRows, scale: 0.9 },
  { arrange: straightRows, scale: 0.8 },
  // The constellation extends beyond the view.
  { arrange: fitToArea, growth: 1.1 },
  { arrange: fitToArea, growth: 1.2 },
  { arrange: fitToArea, growth: 1.35 },
  { arrange: fitToArea, growth: 1.5 },
  { arrange: fitToArea, growth: 1.75 },
  { arrange: fitToArea, growth: 2 },
];

/** The number of stars above which only one attempt is made, since more would take too long. */
const CROWD_SIZE = 60;

/**
 * Turns the stored places of stars into places in the picture, where each star has room for its name. Every attempt
 * starts from the stored places and then moves neighbors apart. The first one that makes enough room is used. If none
 * does, the stars get seats.
 */
export function spreadStars(
  stars: ReadonlyMap<string, StarPosition & { name: string; size: number }>,
  view: Size,
  textScale: number,
): Size & { scale: number; points: Places } {
  const seatGrowth = growthForSeats(stars.size, view);
  const attempts = stars.size > CROWD_SIZE ? [{ arrange: fitToArea, growth: seatGrowth }] : ATTEMPTS;
  for (const { arrange, scale = 1, growth = 1 } of attempts) {
    const area = multiply(view, growth);
    const rooms = new Map([...stars].map(([id, star]) => [id, starRoom(star, scale, textScale)]));
    const points = makeRoomForNames(arrange(stars, area), rooms, area);
    if (!points) continue;
    // Zooming out brings the stars closer together, so they have to be farther apart in the picture.
    const inPicture = ([id, { x, y }]: [string, StarPosition]) =>
      [id, { x: x / scale, y: y / scale }] as const;
    return { ...multiply(area, 1 / scale), scale, points: new Map([...points].map(inPicture)) };
  }
  const area = multiply(view, seatGrowth);
  return { ...area, scale: 1, points: seatStars(stars, area) };
}

const multiply = ({ width, height }: Size, by: number): Size => ({ width: width * by, height: height * by });
