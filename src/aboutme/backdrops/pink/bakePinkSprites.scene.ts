import { rect, type SkRect } from '@shopify/react-native-skia';
import type { Brushes } from '../kit/painting.scene';
import type { SkyFrame } from '../kit/skyFrame';

/** The part of the sheet that shows a thing of the size 1 with all its light, `half` from its middle. */
export type Sprite = { readonly src: SkRect; readonly half: number };

/** Where each stands on the sheet, and the largest size at which it is shown. */
const PLACES = {
  sparkle: { x: 16, size: 9, half: 1.65 },
  moon: { x: 47, size: 14, half: 1.05 },
  head: { x: 71, size: 8, half: 1 },
  glitter: { x: 84, size: 2, half: 1.5 },
  fleck: { x: 92, size: 2, half: 1 },
};
const MIDDLE = 16;
const TRAIL = { length: 200, half: 2, y: 36 };
const SHEET = rect(0, 0, TRAIL.length, TRAIL.y + TRAIL.half);

const SPARK = 'M0-1Q0 0 1 0Q0 0 0 1Q0 0-1 0Q0 0 0-1Z';
/** Two circles: one of them is the other's shadow. */
const CRESCENT = 'M0.81 0.587A1 1 0 1 1 0.296-0.955A0.82 0.82 0 1 0 0.81 0.587Z';

/** All lights on one sheet: so a picture of them takes one call. */
export function bakePinkSprites({ scale, density }: SkyFrame, brushes: Brushes) {
  const { paint, path, glow, around } = brushes;
  const { image, src } = brushes.bake(SHEET, scale * density, (canvas) => {
    const put = (name: keyof typeof PLACES, draw: () => void) => {
      const { x, size } = PLACES[name];
      canvas.save();
      canvas.translate(x, MIDDLE);
      canvas.scale(size, size);
      draw();
      canvas.restore();
    };
    put('sparkle', () => {
      glow(canvas, 0, 0, 1.6, [
        [0, 'rgba(255,220,245,0.35)'],
        [1, 'rgba(255,220,245,0)'],
      ]);
      canvas.drawPath(path(SPARK), paint({ color: '#FFF8FD', alpha: 0.9 }));
    });
    put('moon', () => canvas.drawPath(path(CRESCENT), paint({ color: 'rgba(255,240,214,0.9)' })));
    put('head', () =>
      glow(canvas, 0, 0, 1, [
        [0, 'rgba(255,255,255,0.9)'],
        [0.3, 'rgba(255,210,245,0.5)'],
        [1, 'rgba(255,190,235,0)'],
      ]),
    );
    put('glitter', () => canvas.drawCircle(0, 0, 1, paint({ color: '#FFE9F7' })));
    put('fleck', () => canvas.drawRect(rect(-0.5, -0.35, 1, 0.7), paint({ color: 'rgb(255,252,248)' })));

    const fading = around(0, TRAIL.y, TRAIL.length, [
      [0, 'rgba(255,250,255,0.95)'],
      [1, 'rgba(255,190,235,0)'],
    ]);
    const tail = `M0 ${TRAIL.y - 1.3}L${TRAIL.length} ${TRAIL.y}L0 ${TRAIL.y + 1.3}Z`;
    canvas.drawPath(path(tail), paint({ shader: fading }));
  });

  const cut = (x: number, y: number, width: number, height: number): SkRect => {
    const [across, down] = [src.width / SHEET.width, src.height / SHEET.height];
    return rect(x * across, y * down, width * across, height * down);
  };
  const sprite = (name: keyof typeof PLACES): Sprite => {
    const { x, size, half } = PLACES[name];
    const reach = size * half;
    return { half, src: cut(x - reach, MIDDLE - reach, 2 * reach, 2 * reach) };
  };
  return {
    sheet: image,
    sparkle: sprite('sparkle'),
    moon: sprite('moon'),
    glitter: sprite('glitter'),
    fleck: sprite('fleck'),
    head: sprite('head'),
    trail: { half: TRAIL.half, src: cut(0, TRAIL.y - TRAIL.half, TRAIL.length, 2 * TRAIL.half) },
  };
}
