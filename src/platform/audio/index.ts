import {
  AudioModule,
  type AudioStatus,
  createAudioPlayer,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from 'expo-audio';
import { File } from 'expo-file-system';
import { levelOf } from './levelOf';
import type { Audio, PlayerStatus } from './types';

export type { Audio, AudioMode, Player, PlayerOptions, PlayerStatus, Recorder, Recording } from './types';

export const audio: Audio = {
  setMode: setAudioModeAsync,
  createPlayer(address, { updateEveryMs, onStatus }) {
    const player = createAudioPlayer(address, { updateInterval: updateEveryMs });
    const subscription = player.addListener('playbackStatusUpdate', (status) => onStatus(statusOf(status)));
    return {
      play: async () => player.play(),
      pause: () => player.pause(),
      seekTo: (positionMs) => player.seekTo(positionMs / 1000),
      status: () => statusOf(player),
      release() {
        subscription.remove();
        player.pause();
        player.remove();
      },
    };
  },
  askToRecord: async () => (await requestRecordingPermissionsAsync()).granted,
  async record(onLevel) {
    const recorder = new AudioModule.AudioRecorder({});
    await recorder.prepareToRecordAsync({
      ...RecordingPresets.HIGH_QUALITY,
      numberOfChannels: 1,
      isMeteringEnabled: true,
    });
    recorder.record();
    const timer = setInterval(() => {
      const { metering = -Infinity, durationMillis } = recorder.getStatus();
      onLevel(levelOf(metering), durationMillis);
    }, 100);

    async function stop() {
      clearInterval(timer);
      const durationMs = recorder.getStatus().durationMillis;
      await recorder.stop();
      const address = recorder.uri;
      recorder.release();
      if (!address) throw new Error('The recording left no file');
      return { address, durationMs };
    }
    return { stop, cancel: async () => new File((await stop()).address).delete() };
  },
};

const statusOf = ({
  playing,
  currentTime,
  didJustFinish = false,
}: Pick<AudioStatus, 'playing' | 'currentTime'> & Partial<AudioStatus>): PlayerStatus => ({
  isPlaying: playing,
  positionMs: Math.round((currentTime || 0) * 1000),
  hasJustFinished: didJustFinish,
});
