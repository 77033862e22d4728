import { channelsOf } from '@/ui/theme/colorMath';

/** Returns the SVG color matrix that multiplies a picture by the color of a light. */
export function multiplyMatrix(light: string): number[] {
  const [red = 1, green = 1, blue = 1] = channelsOf(light).map((channel) => channel / 255);
  return [
    [red, 0, 0, 0, 0],
    [0, green, 0, 0, 0],
    [0, 0, blue, 0, 0],
    [0, 0, 0, 1, 0],
  ].flat();
}
