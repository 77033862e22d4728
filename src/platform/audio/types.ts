import type { BuiltInFile } from '../assets';

/** What isn't named keeps the device's default. */
export type AudioMode = Partial<{
  playsInSilentMode: boolean;
  interruptionMode: 'mixWithOthers' | 'doNotMix' | 'duckOthers';
  allowsRecording: boolean;
  shouldPlayInBackground: boolean;
  shouldRouteThroughEarpiece: boolean;
  allowsBackgroundRecording: boolean;
}>;

export type PlayerStatus = { isPlaying: boolean; positionMs: number; hasJustFinished: boolean };

export type Player = {
  play: () => Promise<void>;
  pause: () => void;
  seekTo: (positionMs: number) => Promise<void>;
  status: () => PlayerStatus;
  /** Stops, tells nothing more and frees the sound. */
  release: () => void;
};

export type PlayerOptions = { updateEveryMs: number; onStatus: (status: PlayerStatus) => void };

/** Goes on without a seam, silent until it is given a volume. */
export type SoundLoop = {
  /** Resolves once it plays; rejects when the sound can't be had. */
  play: () => Promise<void>;
  pause: () => void;
  /** From 0 to 1. */
  setVolume: (volume: number) => void;
  release: () => void;
};

/** The address is a temporary file of the type "audio/mp4". */
export type Recording = { address: string; durationMs: number };

export type Recorder = {
  stop: () => Promise<Recording>;
  cancel: () => Promise<void>;
};

export type Audio = {
  setMode: (mode: AudioMode) => Promise<void>;
  createPlayer: (address: string, options: PlayerOptions) => Player;
  createLoop: (file: BuiltInFile) => SoundLoop;
  askToRecord: () => Promise<boolean>;
  /** Ten times a second it tells how loud it is, from 0 to 1, and how long it has recorded. */
  record: (onLevel: (level: number, durationMs: number) => void) => Promise<Recorder>;
};
