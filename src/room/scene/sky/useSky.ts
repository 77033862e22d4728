import { useSyncExternalStore } from 'react';
import { currentSky, subscribeSky } from './currentSky';
import { GROUND_PALETTES, SKY_PALETTES } from './palettes';
import type { GroundPalette, SkyPalette, SkyPhase, SkyState, Weather } from './types';

export const useSky = (): SkyState => useSyncExternalStore(subscribeSky, currentSky, currentSky);

export const useSkyPhase = (): SkyPhase => useSky().phase;
export const useRoomWeather = (): Weather => useSky().weather;
export const useGroundPalette = (): GroundPalette => GROUND_PALETTES[useSky().season];
export function useSkyPalette(): SkyPalette {
  const { phase, weather } = useSky();
  return SKY_PALETTES[phase][weather];
}
