import { multiplyColor } from '@/ui/theme/colorMath';
import type { GroundPalette } from '../sky/types';

const tintedPalettes = new WeakMap<GroundPalette, Map<string, GroundPalette>>();

/** Returns the colors of the lawn under a colored light. Returns the same object for equal arguments. */
export function tintGround(palette: GroundPalette, tint?: string | null): GroundPalette {
  if (!tint) return palette;
  const copies = tintedPalettes.get(palette) ?? new Map<string, GroundPalette>();
  const copy = copies.get(tint) ?? tintPalette(palette, tint);
  tintedPalettes.set(palette, copies.set(tint, copy));
  return copy;
}

function tintPalette(palette: GroundPalette, tint: string): GroundPalette {
  const tintColor = (color: string) => multiplyColor(color, tint);
  const tintBlades = ([back, front]: GroundPalette['blades']) => [tintColor(back), tintColor(front)] as const;
  const { snow } = palette;
  return {
    ground: tintColor(palette.ground),
    groundWet: tintColor(palette.groundWet),
    blades: tintBlades(palette.blades),
    wetBlades: tintBlades(palette.wetBlades),
    leaves: palette.leaves.map(tintColor),
    tuft: tintColor(palette.tuft),
    shadow: tintColor(palette.shadow),
    snow: snow && {
      shade: tintColor(snow.shade),
      drift: tintColor(snow.drift),
      mound: tintColor(snow.mound),
    },
  };
}
