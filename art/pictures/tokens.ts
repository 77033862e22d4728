import { heart, star } from '../model/face.ts';
import { objects } from '../model/objects.ts';
import { colour as c, solid } from '../model/palette.ts';
import { blob, circle, ellipse, group, oval, path, place, type Shape } from '../model/shapes.ts';
import type { Family } from '../machine/entry.ts';

export const tokens: Family = {
  'room/room-coin.webp': { size: [74, 75], draw: objects.coin },
  'streak.png': { size: [60, 60], draw: objects.flame },
  'streak/flame-hero.webp': { size: [60, 60], draw: objects.flame },
  'streak/flame-dot.webp': { size: [24, 24], draw: smallFlame },
  'streak/flame-sheet.webp': { size: [40, 40], draw: objects.flame },
  'celebrate-effect.gif': {
    size: [180, 180],
    density: 2,
    view: square(100),
    moving: { frames: 14, draw: celebration },
  },
  'celebrate-effect-still.webp': { size: [180, 180], view: square(100), draw: () => celebration(0.45) },
  'spinner.gif': { size: [36, 36], view: square(40), moving: { frames: 12, draw: paws } },
  'spinner-still.webp': { size: [36, 36], view: square(40), draw: () => paws(0) },
};

function square(side: number) {
  return { x: -side, y: -side, w: side * 2, h: side * 2 };
}

/** At this size a face would be a smudge. */
function smallFlame(): Shape {
  const outer = blob(
    [-2, -46],
    [8, -32],
    [14, -35],
    [20, -20],
    [17, -6],
    [0, 0],
    [-17, -6],
    [-18, -20],
    [-10, -32],
  );
  const inner = blob([0, -26], [9, -14], [7, -3], [-7, -3], [-9, -13]);
  return solid(outer, c.honey, [path(inner, { fill: c.gold })]);
}

/** Hearts, stars and flecks fly up in a ring and fall. */
function celebration(time: number): Shape {
  const tints = [c.violet, c.mint, c.sky, c.honey, c.blush];
  const out = 1 - (1 - time) ** 3;
  const size = Math.sin(Math.min(1, time * 1.06) * Math.PI) ** 0.6;
  if (size < 0.2) return group([]);
  const bits = Array.from({ length: 26 }, (_, i) => {
    const way = ((i + 0.5 * Math.sin(i * 5)) / 26) * Math.PI * 2;
    const far = (36 + ((i * 5) % 7) * 9) * out;
    const at = {
      x: Math.cos(way) * far,
      y: Math.sin(way) * far * 0.9 + 22 * time ** 2 - 8,
      turn: time * 120 * (i % 2 ? 1 : -1) + i * 40,
    };
    const fill = tints[i % tints.length] ?? c.violet;
    if (i % 4 === 0) return place(solid(star, c.gold, [], 0.6), { ...at, scale: size * 1.7 });
    if (i % 4 === 2)
      return place(solid(heart, c.rose, [], 0.6), { ...at, turn: (i % 3) * 16 - 16, scale: size * 1.6 });
    return place(path(i % 8 === 1 ? oval(0, 0, 3.4) : oval(0, 0, 5.8, 2.4), { fill }), {
      ...at,
      scale: size,
    });
  });
  return group(bits);
}

/** Prints of a small cat that walks in a circle. */
function paws(time: number): Shape {
  const prints = 6;
  return group(
    Array.from({ length: prints }, (_, i) => {
      const way = (i / prints) * 360;
      const age = (time * prints - i + prints) % prints;
      const print = group([
        ellipse(0, 2, 5.4, 4.4, { fill: c.violet }),
        ...[-5.6, 0, 5.6].map((x) => circle(x, x ? -4.4 : -6.6, 2.1, { fill: c.violet })),
      ]);
      const [sin, cos] = [Math.sin((way * Math.PI) / 180), Math.cos((way * Math.PI) / 180)];
      const far = i % 2 ? 29 : 24;
      return group([place(print, { x: sin * far, y: -cos * far, turn: way + 90 })], {
        opacity: Math.max(0.12, 1 - age / prints),
      });
    }),
  );
}
