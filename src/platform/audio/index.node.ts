export { audio } from './index.web';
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
