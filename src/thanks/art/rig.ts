// Jars use two coordinate systems. Drawings, and positions on them, use the view box of 260 by 330. The animation rig
// and the artwork of most jars use one of 354 by 350.

export const JAR_DESIGN_WIDTH = 260;
export const JAR_DESIGN_HEIGHT = 330;

const RIG_SCALE = 10 / 9;
const RIG_DX = -700 / 9;
const RIG_DY = -200 / 9;

export const RIG_TRANSFORM = `translate(${RIG_DX} ${RIG_DY}) scale(${RIG_SCALE})`;
export const JAR_VIEWBOX_TRANSFORM = 'translate(0 0)';

type Point = { x: number; y: number };

export const rigPointToViewBox = ({ x, y }: Point): Point => ({
  x: x * RIG_SCALE + RIG_DX,
  y: y * RIG_SCALE + RIG_DY,
});

export const rigLengthToViewBox = (length: number): number => length * RIG_SCALE;
