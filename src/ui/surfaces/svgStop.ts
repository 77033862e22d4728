const RGBA = /^rgba\(\s*([\d.]+)\s*,\s*([\d.]+)\s*,\s*([\d.]+)\s*,\s*([\d.]+)\s*\)$/i;

/** A colour as a gradient stop, whose opacity stands apart. */
export function svgStop(colour: string): { stopColor: string; stopOpacity: number } {
  const [, red, green, blue, opacity] = RGBA.exec(colour.trim()) ?? [];
  return opacity === undefined
    ? { stopColor: colour, stopOpacity: 1 }
    : { stopColor: `rgb(${red},${green},${blue})`, stopOpacity: Number(opacity) };
}
