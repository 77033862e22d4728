/** The light as the scene last drew it. */
export type SeenLight = {
  dim: boolean;
  yardLight: boolean;
  roofTint?: string;
  /** Another one when a new roof has been put on. */
  roofIdentity: string;
};

/** The roof still shows its old tint under the new one. `turn` is the number of this fade. */
type RoofFade = { from: string; turn: number };

export type LightFade = {
  seen: SeenLight;
  /** What still fades out. */
  leaving: { dim: boolean; yardLight: boolean; roof: RoofFade | null } | null;
  roofTurns: number;
};

/** Only a change between two lights of the same night fades; dusk and dawn cut over. */
export function seeLight(state: LightFade, now: SeenLight, fades: boolean): LightFade {
  const { seen: before, leaving, roofTurns } = state;
  const lightChanged = now.dim !== before.dim || now.yardLight !== before.yardLight;
  const tintChanged = now.roofTint !== before.roofTint;
  if (!lightChanged && !tintChanged)
    return now.roofIdentity === before.roofIdentity ? state : { ...state, seen: now };
  if (!lightChanged) return { seen: now, leaving: leaving && { ...leaving, roof: null }, roofTurns };
  if (!fades || !before.roofTint || !now.roofTint) return { seen: now, leaving: null, roofTurns };

  const isSameRoof = now.roofIdentity === before.roofIdentity;
  const roof = tintChanged && isSameRoof ? { from: before.roofTint, turn: roofTurns } : null;
  return {
    seen: now,
    leaving: {
      dim: before.dim || leaving?.dim === true,
      yardLight: before.yardLight || leaving?.yardLight === true,
      roof: tintChanged ? roof : (leaving?.roof ?? null),
    },
    roofTurns: roof ? roofTurns + 1 : roofTurns,
  };
}
