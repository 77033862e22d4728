/**
 * The animation of the first photo, in milliseconds. `flashIn`, `flashOut`, `eject`, `develop` and `haze` are
 * durations, all others are delays after the flash begins.
 */
const NORMAL = {
  flashIn: 60,
  flashOut: 280,
  dialog: 60,
  ejectDelay: 120,
  eject: 420,
  developDelay: 300,
  develop: 1300,
  haze: 1700,
  caption: 900,
  body: 980,
  cta: 1060,
};

const REDUCED_MOTION: typeof NORMAL = {
  flashIn: 0,
  flashOut: 0,
  dialog: 0,
  ejectDelay: 0,
  eject: 0,
  developDelay: 0,
  develop: 300,
  haze: 300,
  caption: 120,
  body: 160,
  cta: 200,
};

export const snapTimeline = (reduceMotion: boolean): typeof NORMAL =>
  reduceMotion ? REDUCED_MOTION : NORMAL;
