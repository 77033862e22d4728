import type { PageSnapshot } from './PageSnapshot';

type Host = {
  page: () => PageSnapshot;
  /** How far the screen is scrolled. */
  offset: () => number;
  scrollBy: (distance: number) => void;
  /** The carried item has to keep up. */
  onScrolled: (id: string, distance: number) => void;
};

const RIM = 64;
/** In points a second, at the very edge. */
const FASTEST = 720;
const LONGEST_FRAME_MS = 32;

/** An item that is carried to the upper or lower rim takes the page along; a wheel may turn meanwhile, too. */
export function createRimScroll() {
  let hold: { id: string; y: number; from: number; offset: number; host: Host } | null = null;
  let frame = 0;

  function step(before: number, now: number) {
    frame = 0;
    if (!hold) return;
    const { page, offset, scrollBy, onScrolled } = hold.host;
    const speed = rimSpeed(hold, page());
    if (speed) scrollBy((speed * Math.min(now - before, LONGEST_FRAME_MS)) / 1000);
    const moved = offset() - hold.offset;
    if (moved) {
      hold.y += moved;
      hold.from += moved;
      hold.offset += moved;
      onScrolled(hold.id, moved);
    }
    plan(now);
  }
  function plan(now: number) {
    frame ||= requestAnimationFrame((next) => step(now, next));
  }

  return (id: string, y: number | null, host: Host) => {
    hold = y === null ? null : { from: y, offset: host.offset(), ...hold, id, y, host };
    if (hold) plan(performance.now());
  };
}

/** Only towards where the finger went: an item may be taken at the rim. */
function rimSpeed({ y, from }: { y: number; from: number }, { scrollY, viewHeight }: PageSnapshot): number {
  const above = scrollY + RIM - y;
  const below = y - (scrollY + viewHeight - RIM);
  if (below > 0 && y > from) return FASTEST * Math.min(1, below / RIM);
  return above > 0 && y < from ? -FASTEST * Math.min(1, above / RIM) : 0;
}
