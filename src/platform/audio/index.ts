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
import { createLoop } from './loop';
import type { Audio, PlayerStatus } from './types';
import { VOICE_BITS_PER_SECOND } from './voiceQuality';

export type {
  Audio,
  AudioMode,
  Player,
  PlayerOptions,
  PlayerStatus,
  Recorder,
  Recording,
  SoundLoop,
} from './types';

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
  createLoop,
  askToRecord: async () => (await requestRecordingPermissionsAsync()).granted,
  async record(onLevel) {
    const format = {
      ...RecordingPresets.HIGH_QUALITY,
      numberOfChannels: 1,
      bitRate: VOICE_BITS_PER_SECOND,
      isMeteringEnabled: true,
    };
    // Without a whole format phones make no recorder; the one made here takes the phone's own part unwrapped.
    const own = process.env.EXPO_OS === 'ios' ? format.ios : format.android;
    const recorder = new AudioModule.AudioRecorder({ ...format, ...own });
    await recorder.prepareToRecordAsync(format);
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
