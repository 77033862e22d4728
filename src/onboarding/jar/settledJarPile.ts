import { clamp } from '@/app/runtime/clamp';
import { mulberry32 } from '@/app/runtime/random';
import { filledJarWorld } from '@/stickers/jar/core/jarPiles';
import { JAR_REST_GRAVITY, type JarBounds, type JarSeed } from '@/stickers/jar/core/jarWorld';

const SEED = 20261010;
const HANDFULS = { handful: 5, betweenHandfulsMs: 200 };
const GOLDEN = 0.6180339887;
const golden = (index: number) => (index * GOLDEN) % 1;

/** Of a fall's motion; the rest is the bounce. */
const FALL_SHARE = 5 / 7;
const BOUNCE = 0.16;

/** Where the middle of a sticker comes to rest. */
export type PileSpot = { x: number; y: number; angle: number };

/** The same pile for the same jar, the lowest spot first. */
export function settledJarPile(count: number, { width, height, radius }: JarBounds): PileSpot[] {
  if (count <= 0 || width <= 0 || height <= 0) return [];
  const random = mulberry32(SEED);
  const world = filledJarWorld(count, width, height, radius, JAR_REST_GRAVITY, { ...HANDFULS, random });
  return Array.from({ length: count }, (_, at) => ({
    x: world.xs[at] ?? radius,
    y: world.ys[at] ?? radius,
    angle: world.angles[at] ?? 0,
  })).toSorted((one, other) => other.y - one.y);
}

/** Light stickers fall more slowly. */
const gravityFactor = (index: number) => 0.8 + 0.4 * golden(index);

/** A live jar that begins with the pile. */
export function jarPileSeed(ids: readonly number[], pile: readonly PileSpot[], bounds: JarBounds): JarSeed {
  const count = Math.min(ids.length, pile.length);
  const spots = pile.slice(0, count);
  const zeros = () => spots.map(() => 0);
  return {
    ids: ids.slice(0, count),
    world: {
      ...bounds,
      count,
      xs: spots.map(({ x }) => x),
      ys: spots.map(({ y }) => y),
      angles: spots.map(({ angle }) => angle),
      vxs: zeros(),
      vys: zeros(),
      avs: zeros(),
      gravityFactors: spots.map((_, at) => gravityFactor(at)),
    },
  };
}

export type Fall = { fromX: number; fromY: number; durationMs: number };

/** From above the jar, a little aside of its spot. */
export function jarPileFall(
  spot: Pick<PileSpot, 'x' | 'y'>,
  { radius, width }: Pick<JarBounds, 'radius' | 'width'>,
  index: number,
): Fall {
  const fromY = -radius;
  const drop = Math.max(0, spot.y - fromY);
  const fallMs = 1000 * Math.sqrt((2 * drop) / (JAR_REST_GRAVITY * gravityFactor(index)));
  const side = index % 2 === 0 ? 1 : -1;
  const aside = side * (0.4 + 0.6 * golden(index + 1)) * 0.5 * radius;
  return {
    fromX: clamp(spot.x + aside, radius, width - radius),
    fromY,
    durationMs: Math.round(fallMs / FALL_SHARE),
  };
}

/** Falls faster and faster, and hops once. */
export function jarPileFallEasing(progress: number): number {
  'worklet';
  if (progress <= 0) return 0;
  if (progress >= 1) return 1;
  if (progress < FALL_SHARE) return (progress / FALL_SHARE) ** 2;
  const hop = (progress - FALL_SHARE) / (1 - FALL_SHARE);
  return 1 - BOUNCE * hop * (1 - hop);
}

/** When stickers drop into a jar, in milliseconds after `since`. */
export type JarSettleSchedule = {
  since: number;
  atMs: readonly number[];
  /** From then on the pile can be touched. */
  liveAtMs?: number;
};

/** How long each sticker has to wait from now on. Those that are late begin at once, and keep their gaps. */
export function dropDelays({ since, atMs }: JarSettleSchedule, count: number, now: number): number[] {
  const [first = 0] = atMs;
  const late = Math.max(0, now - (since + first));
  return Array.from({ length: count }, (_, at) => Math.max(0, since + (atMs[at] ?? first) + late - now));
}
