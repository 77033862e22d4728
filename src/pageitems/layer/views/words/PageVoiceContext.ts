import { createContext } from 'react';

/** What the page's player is doing, for the tags of its voice notes. */
export type PageVoice = {
  /** The voice note that the player holds. */
  activeFile: string | null;
  playing: boolean;
  positionMs: number;
  /** Files whose recording was not found. */
  missing: ReadonlySet<string>;
  /** The page is drawn in the dark theme. */
  dark: boolean;
  reduceMotion: boolean;
};

export const IDLE_PAGE_VOICE: PageVoice = {
  activeFile: null,
  playing: false,
  positionMs: 0,
  missing: new Set(),
  dark: false,
  reduceMotion: false,
};

export const PageVoiceContext = createContext(IDLE_PAGE_VOICE);
