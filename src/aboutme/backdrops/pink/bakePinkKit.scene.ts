import { PointMode, rect, type SkRect, StrokeCap, vec } from '@shopify/react-native-skia';
import { createKits, type Keep } from '../kit/createKits';
import { type Brushes, createBrushes } from '../kit/painting.scene';
import { FRAME_PAD, FRAME_WIDTH, scattered, type SkyFrame } from '../kit/skyFrame';
import { PINK_GROUND_STOPS, PINK_MOONS, pinkArt } from './pinkArt';
import { riserSpeed } from './pinkMotion';

type PinkArt = ReturnType<typeof pinkArt>;
export type PinkKit = ReturnType<typeof bakePinkKit> extends Generator<void, infer Kit> ? Kit : never;

/** The haze drifts and turns: so much of it lies beyond the frame. */
const HAZE_BLEED = 72;
const HAZE_BLUR = 12;
const AURA = 190;

function* bakePinkKit(frame: SkyFrame, keep: Keep) {
  const brushes = createBrushes(keep);
  const art = pinkArt();
  const haze = bakeHaze(frame, brushes, art.swirls);
  yield;
  const film = bakeFilm(frame, brushes, art);
  yield;
  const { width, height } = frame;
  return {
    frame,
    haze,
    film,
    ...bakeSprites(frame, brushes),
    aura: brushes.record(rect(-AURA, -1.25 * AURA, 2 * AURA, 2.5 * AURA), (canvas) =>
      brushes.glow(
        canvas,
        0,
        0,
        AURA,
        [
          [0, 'rgba(240,150,200,0.22)'],
          [0.5, 'rgba(240,170,215,0.14)'],
          [0.7, 'rgba(250,215,240,0.12)'],
          [0.85, 'rgba(170,150,240,0.08)'],
          [1, 'rgba(239,177,202,0)'],
        ],
        1.25,
      ),
    ),
    paint: brushes.paint(),
    sparkles: scattered(art.sparkles, width),
    risers: scattered(art.risers, width).map((riser) => ({ riser, speed: riserSpeed(riser, height) })),
    area: rect(-FRAME_PAD, -FRAME_PAD, width + 2 * FRAME_PAD, height + 2 * FRAME_PAD),
  };
}

export const pinkKits = createKits(bakePinkKit);

/** Ground and swirls in one, without a clear pixel: nothing lies below it. */
function bakeHaze({ width, height, scale }: SkyFrame, brushes: Brushes, swirls: PinkArt['swirls']) {
  const area = rect(-HAZE_BLEED, -HAZE_BLEED, width + 2 * HAZE_BLEED, height + 2 * HAZE_BLEED);
  return brushes.bake(area, scale * 0.5, (canvas) => {
    canvas.drawRect(area, brushes.paint({ shader: brushes.down(0, height, PINK_GROUND_STOPS) }));
    canvas.scale(width / FRAME_WIDTH, 1);
    brushes.blurred(canvas, HAZE_BLUR, () => {
      for (const { x, yShare, color, width: stroke, curves } of swirls) {
        const y = yShare * height;
        const curve = curves.map((points) => `C${points.map((to, at) => to + (at % 2 ? y : x)).join(' ')}`);
        canvas.drawPath(brushes.path(`M${x} ${y}${curve.join('')}`), brushes.paint({ color, stroke }));
      }
    });
  });
}

/** Grain, flecks and moons: they stand still. */
function bakeFilm({ width, height, scale, density }: SkyFrame, brushes: Brushes, art: PinkArt) {
  return brushes.bake(rect(0, 0, width, height), scale * Math.min(2, density), (canvas) => {
    const shades = Map.groupBy(
      scattered(art.grains, width),
      ({ isLight, alpha }) => `rgba(${isLight ? '255,255,255' : '120,20,90'},${alpha.toFixed(2)})`,
    );
    for (const [color, grains] of shades) {
      const paint = brushes.paint({ color, stroke: 0.7 });
      paint.setStrokeCap(StrokeCap.Square);
      const points = grains.map(({ x, yShare }) => vec(x, yShare * height));
      canvas.drawPoints(PointMode.Points, points, paint);
    }
    for (const { x, yShare, turn, size, tall, alpha } of scattered(art.flecks, width)) {
      canvas.save();
      canvas.translate(x, yShare * height);
      canvas.rotate((turn * 180) / Math.PI, 0, 0);
      const fleck = rect(-size / 2, -size / 3, size, size * tall);
      canvas.drawRect(fleck, brushes.paint({ color: 'rgb(255,252,248)', alpha }));
      canvas.restore();
    }
    for (const moon of PINK_MOONS) {
      canvas.save();
      canvas.translate(width - moon.end, 'up' in moon ? height - moon.up : moon.y);
      canvas.scale(moon.size, moon.size);
      canvas.drawPath(brushes.path(CRESCENT), brushes.paint({ color: 'rgba(255,240,214,0.9)' }));
      canvas.restore();
    }
  });
}

/** Two circles, in one of them the other's shadow. */
const CRESCENT = 'M0.81 0.587A1 1 0 1 1 0.296-0.955A0.82 0.82 0 1 0 0.81 0.587Z';
/** Four points, as far from the middle as one unit. */
const SPARK = 'M0-1Q0 0 1 0Q0 0 0 1Q0 0-1 0Q0 0 0-1Z';

/** Half the side of each sprite: each has room for its glow. */
const SPRITES = { sparkle: 15, glitter: 2, head: 8 };
const SPARKLE_SIZE = 9;
const TRAIL = { length: 200, half: 2 };

/** All lights on one sheet, so that a picture of them takes one call. */
function bakeSprites({ scale, density }: SkyFrame, brushes: Brushes) {
  const { paint, path, glow, around } = brushes;
  const area = rect(0, 0, TRAIL.length, 40);
  const places = { sparkle: vec(16, 16), glitter: vec(40, 16), head: vec(60, 16), trail: vec(0, 36) };
  const baked = brushes.bake(area, scale * density, (canvas) => {
    const { sparkle, glitter, head, trail } = places;
    glow(canvas, sparkle.x, sparkle.y, SPARKLE_SIZE * 1.6, [
      [0, 'rgba(255,220,245,0.35)'],
      [1, 'rgba(255,220,245,0)'],
    ]);
    canvas.drawCircle(glitter.x, glitter.y, 1, paint({ color: '#FFE9F7' }));
    glow(canvas, head.x, head.y, SPRITES.head, [
      [0, 'rgba(255,255,255,0.9)'],
      [0.3, 'rgba(255,210,245,0.5)'],
      [1, 'rgba(255,190,235,0)'],
    ]);
    const fading = around(0, trail.y, TRAIL.length, [
      [0, 'rgba(255,250,255,0.95)'],
      [1, 'rgba(255,190,235,0)'],
    ]);
    const { y } = trail;
    canvas.drawPath(path(`M0 ${y - 1.3}L${TRAIL.length} ${y}L0 ${y + 1.3}Z`), paint({ shader: fading }));
    canvas.translate(sparkle.x, sparkle.y);
    canvas.scale(SPARKLE_SIZE, SPARKLE_SIZE);
    canvas.drawPath(path(SPARK), paint({ color: '#FFF8FD', alpha: 0.9 }));
  });
  const pixels = baked.src.width / area.width;
  const cut = (x: number, y: number, width: number, height: number): SkRect =>
    rect(x * pixels, y * pixels, width * pixels, height * pixels);
  const sprite = (name: keyof typeof SPRITES) => {
    const half = SPRITES[name];
    return { half, src: cut(places[name].x - half, places[name].y - half, 2 * half, 2 * half) };
  };
  return {
    sheet: baked.image,
    /** Pixels a unit on the sheet. */
    pixels,
    sparkle: { ...sprite('sparkle'), size: SPARKLE_SIZE },
    glitter: sprite('glitter'),
    head: sprite('head'),
    trail: { half: TRAIL.half, src: cut(0, places.trail.y - TRAIL.half, TRAIL.length, 2 * TRAIL.half) },
  };
}
