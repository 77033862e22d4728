import { createAudioPlayer } from 'expo-audio';
import type { Audio } from './types';

export const createLoop: Audio['createLoop'] = (file) => {
  const player = createAudioPlayer(typeof file === 'string' ? { uri: file } : file);
  player.loop = true;
  player.volume = 0;
  return {
    play: async () => player.play(),
    pause: () => player.pause(),
    setVolume(volume) {
      player.volume = volume;
    },
    release() {
      player.pause();
      player.release();
    },
  };
};
