type Point = { x: number; y: number };

/** Where a CSS gradient of this angle starts and ends, as fractions of a box `aspect` times as wide as it is high. */
export function cssGradientPoints(angle: number, aspect: number): { start: Point; end: Point } {
  const radians = (angle * Math.PI) / 180;
  const [across, down] = [Math.sin(radians), -Math.cos(radians)];
  const half = (Math.abs(across) * aspect + Math.abs(down)) / 2;
  const x = (across * half) / aspect;
  const y = down * half;
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } };
}
