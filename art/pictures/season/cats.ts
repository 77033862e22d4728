import { picture } from '../../model/cat.ts';
import type { Wear } from '../../model/outfits.ts';
import { colour as c, solid } from '../../model/palette.ts';
import { place, type Shape } from '../../model/shapes.ts';
import { heart } from '../../model/face.ts';

/** Beside a box whose lid flies off; both stand at the same place. */
export const amazed = (hat: Wear): Shape => picture({ pose: 'jump', expression: 'excited', outfit: [hat] });
export const glad = (hat: Wear): Shape => picture({ pose: 'hug', expression: 'happy', outfit: [hat] });

export const smallHeart = (x: number, y: number, scale: number) =>
  place(solid(heart, c.rose, [], 0.5), { x, y, scale });
