import { useSyncExternalStore } from 'react';
import { currentSky, subscribeSky } from './currentSky';
import { GROUND_PALETTES } from './palettes';
import type { GroundPalette, SkyState } from './types';

export const useSky = (): SkyState => useSyncExternalStore(subscribeSky, currentSky, currentSky);

export const useGroundPalette = (): GroundPalette => GROUND_PALETTES[useSky().season];
