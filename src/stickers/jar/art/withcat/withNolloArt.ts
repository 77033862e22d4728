import type { JarArt } from '../../styles/types';
import { NIGHT_SKY_ART } from './nightSky';
import { NOLLO_EARS_ART } from './nolloEars';
import { PAW_PRINTS_ART } from './pawPrints';
import { RUDUDI_RIBBON_ART } from './rududiRibbon';
import { YARN_BALL_ART } from './yarnBall';

/** The art of the cat-themed jar styles by style id, in the order in which users can choose them. */
export const WITH_NOLLO_ART: Readonly<Record<string, JarArt>> = {
  'nollo-ears': NOLLO_EARS_ART,
  'paw-prints': PAW_PRINTS_ART,
  'rududi-ribbon': RUDUDI_RIBBON_ART,
  'night-sky': NIGHT_SKY_ART,
  'yarn-ball': YARN_BALL_ART,
};
