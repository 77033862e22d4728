import { rect, type SkCanvas } from '@shopify/react-native-skia';
import type { Keep } from '../../backdrops/kit/createKits';
import { createBrushes, type Stops } from '../../backdrops/kit/painting.scene';
import { bakeSheet, drawSprites } from '../../backdrops/kit/sprites.scene';
import {
  ABOUT_ME_STAR_PATH,
  aboutMeBloom,
  aboutMeBreath,
  aboutMeSparkle,
  aboutMeSparkleSpots,
  aboutMeStarFill,
  LARGEST_SPARKLE,
  STAR_FILL_RADIUS,
} from '../../look/starLook';
import type { Rgb } from '../../record/rgb';
import type { ShownLink, SkyMoment, StarArt } from './starArt';

type NightKit = ReturnType<typeof bake>;

const STAR_REACH = 7.4;
/** A bloom is so soft that a small one can be stretched. */
const BLOOM_SIZE = 8;
const THREAD = { length: 64, half: 7 };
const THREAD_INK = ['214,200,255', '167,146,255', '214,200,255'] as const;
const THREAD_ALPHA = { usual: [0.95, 0.6, 0.95], crowded: [0.6, 0.35, 0.6] } as const;
const THREAD_LIGHT = { width: 4, blur: 2, color: 'rgba(143,120,255,0.55)' };

function bake(colors: readonly Rgb[], resolution: number, keep: Keep) {
  const brushes = createBrushes(keep);
  const { paint, path, around, down } = brushes;
  const outline = path(ABOUT_ME_STAR_PATH);
  const star = (rgb: Rgb) => {
    const ink = paint({ shader: around(0, -0.8, STAR_FILL_RADIUS, stopsOf(aboutMeStarFill(rgb))) });
    return (canvas: SkCanvas) => canvas.drawPath(outline, ink);
  };
  const bloom = paint({ shader: around(0, 0, 1, stopsOf(aboutMeBloom([255, 255, 255]))) });
  const sheet = bakeSheet<string>(
    [
      { name: 'bloom', size: BLOOM_SIZE, reach: 1, draw: (canvas) => canvas.drawCircle(0, 0, 1, bloom) },
      ...colors.flatMap((rgb) => [
        { name: `star ${rgb.join()}`, size: 1, reach: STAR_REACH, draw: star(rgb) },
        { name: `sparkle ${rgb.join()}`, size: LARGEST_SPARKLE, reach: STAR_REACH, draw: star(rgb) },
      ]),
    ],
    resolution,
    brushes,
  );
  const thread = (alphas: readonly number[]) =>
    brushes.bake(rect(-THREAD.half, 0, 2 * THREAD.half, THREAD.length), resolution, (canvas) => {
      const { width, blur, color } = THREAD_LIGHT;
      canvas.drawRect(
        rect(-width / 2, -THREAD.half, width, THREAD.length + 2 * THREAD.half),
        paint({ color, blur }),
      );
      const core = down(
        0,
        THREAD.length,
        THREAD_INK.map((ink, at) => [at / 2, `rgba(${ink},${alphas[at]})`] as const),
      );
      canvas.drawRect(rect(-0.55, 0, 1.1, THREAD.length), paint({ shader: core }));
    });
  return {
    sheet,
    thread: thread(THREAD_ALPHA.usual),
    crowdedThread: thread(THREAD_ALPHA.crowded),
    paint: paint(),
  };
}

const stopsOf = ({ colors, positions }: { colors: string[]; positions: number[] }): Stops =>
  colors.map((color, at) => [positions[at] ?? 1, color]);

/** One picture, stretched from star to star. */
function drawThread(canvas: SkCanvas, kit: NightKit, { a, b, grown }: ShownLink, isCrowded: boolean) {
  'worklet';
  const { image, src, dst } = isCrowded ? kit.crowdedThread : kit.thread;
  const [across, down] = [b.x - a.x, b.y - a.y];
  const length = Math.hypot(across, down) * grown;
  if (length < 1) return;
  canvas.save();
  canvas.translate(a.x, a.y);
  canvas.rotate((Math.atan2(down, across) * 180) / Math.PI - 90, 0, 0);
  canvas.drawImageRect(image, src, rect(dst.x, 0, dst.width, length), kit.paint);
  canvas.restore();
}

function draw(canvas: SkCanvas, kit: NightKit, { phase, stars, links, isCrowded }: SkyMoment) {
  'worklet';
  for (const link of links) drawThread(canvas, kit, link, isCrowded);
  drawSprites(canvas, kit.sheet, (put) => {
    for (const { x, y, size, color, inside } of stars) {
      const breath = aboutMeBreath(phase, Math.min(1, inside / 4));
      const ink = color.join();
      const rgb = [color[0] / 255, color[1] / 255, color[2] / 255] as const;
      put('bloom', { x, y, size: size * breath.radius, alpha: breath.strength, rgb });
      put(`star ${ink}`, { x, y, size: size * breath.scale });
      aboutMeSparkleSpots(inside).forEach((spot, at) => {
        const { alpha, scale } = aboutMeSparkle(phase, at);
        put(`sparkle ${ink}`, { x: x + size * spot.x, y: y + size * spot.y, size: size * scale, alpha });
      });
    }
  });
}

/** Plump stars that breathe, joined by threads of light. */
export const NIGHT_STARS: StarArt<NightKit> = { bake, draw };
