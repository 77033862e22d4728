import { useSyncExternalStore } from 'react';
import type { SoundMix } from './soundMix';
import { SoundPlayer, type SoundPlayerState } from './SoundPlayer';

const usePlayer = <T>(select: (state: SoundPlayerState) => T): T =>
  useSyncExternalStore(SoundPlayer.subscribe, () => select(SoundPlayer.getState()));

export const useSoundMix = (): SoundMix => usePlayer(({ mix }) => mix);
export const useSoundsAudible = (): boolean => usePlayer(({ audible }) => audible);
