import type { ComponentType, ReactNode } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { PlainTextKey } from '@/ui/locale/texts/Texts';
import type { JarShape } from '../core/jarLook';

/** How a style is drawn around the stickers; sizes are those of the card. */
export type JarArt = {
  back: (width: number, height: number, dark: boolean) => ReactNode;
  front: (width: number, height: number, dark: boolean) => ReactNode;
  /** Played once where a sticker lands. */
  landing: ComponentType<JarLandingProps> | null;
  /** Whether it moves by itself. */
  idle: boolean;
};

export type JarLandingProps = {
  /** On the card, the point under the sticker. */
  x: number;
  y: number;
  /** Of the sticker. */
  r: number;
  /** Of the jar. */
  w: number;
  dark: boolean;
  onDone: () => void;
};

/** The classic jar and the plain colours are free of any set. */
export type JarStyleSet = 'free' | 'seasons' | 'kitchen' | 'withNollo';

/** One record for each style, never changed. */
export type JarStyle = JarShape & {
  id: string;
  set: JarStyleSet;
  nameKey: PlainTextKey;
  art?: JarArt;
};

/** What the moving parts of a jar's art react to. */
export type JarDrive = {
  /** The layout runs right to left. */
  mirrored: boolean;
  reduceMotion: boolean;
  /** False for a mere picture of a jar, and while nobody sees it. */
  live: boolean;
  /** How far the phone leans to its right side, in degrees. */
  tilt: SharedValue<number>;
  /** Shakes so far. */
  shakes: SharedValue<number>;
  /** Landings so far. */
  landings: SharedValue<number>;
};
