import { useSyncExternalStore } from 'react';
import { SoundPlayer, type SoundPlayerState } from './SoundPlayer';
import type { SoundMix } from './soundMix';

const usePlayer = <T>(select: (state: SoundPlayerState) => T): T =>
  useSyncExternalStore(SoundPlayer.subscribe, () => select(SoundPlayer.getState()));

export const useSoundMix = (): SoundMix => usePlayer(({ mix }) => mix);
export const useSoundsAudible = (): boolean => usePlayer(({ audible }) => audible);
