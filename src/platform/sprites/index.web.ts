import { assets } from '../assets';
import { prepareCanvas } from '../canvas/prepareCanvas';
import { isCanvasReadable } from '../images/isCanvasReadable';
import type { Layer, OpenSpriteSheet } from './types';

export const openSpriteSheet: OpenSpriteSheet = async (file) => {
  if (!isCanvasReadable(document.createElement('canvas'))) {
    // Skia paints in its own memory, which the browser doesn't scramble.
    await prepareCanvas();
    return (await import('./openWithSkia')).openSpriteSheet(file);
  }
  const sheet = new Image();
  sheet.src = await assets.addressOf(file);
  await sheet.decode();
  return {
    paint({ rect: [x, y, width, height], scale, pad, layers }) {
      const paintShape = (color?: string) => {
        const context = createContext(width * scale, height * scale);
        context.drawImage(sheet, x, y, width, height, 0, 0, width * scale, height * scale);
        context.globalCompositeOperation = 'source-in';
        context.fillStyle = color ?? 'transparent';
        if (color) context.fillRect(0, 0, width * scale, height * scale);
        return context.canvas;
      };
      const shapes = new Map(layers.map(({ color }) => [color, paintShape(color)]));
      const result = createContext(width * scale + 2 * pad, height * scale + 2 * pad);
      const draw = (layer: Layer) => {
        const drawing = shapes.get(layer.color);
        if (drawing) result.drawImage(drawing, pad + layer.x, pad + layer.y);
      };
      layers.forEach(draw);
      return result.canvas.toDataURL('image/png');
    },
  };
};

function createContext(width: number, height: number): CanvasRenderingContext2D {
  const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d');
  if (!context) throw new Error('The browser can not draw on a canvas');
  context.imageSmoothingEnabled = false;
  return context;
}
