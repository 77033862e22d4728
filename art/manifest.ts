import type { Family } from './machine/entry.ts';
import { addMenu } from './pictures/addMenu.ts';
import { badges } from './pictures/badges.ts';
import { care } from './pictures/care.ts';
import { characterCare, characterFaces, characters } from './pictures/characters.ts';
import { clips } from './pictures/clips.ts';
import { emoji } from './pictures/emoji.ts';
import { frames } from './pictures/frames.ts';
import { friends } from './pictures/friends.ts';
import { icons } from './pictures/icons.ts';
import { lock } from './pictures/lock.ts';
import { moodFaces } from './pictures/moodFaces.ts';
import { moods } from './pictures/moods.ts';
import { firstRun, onboarding } from './pictures/onboarding.ts';
import { papers } from './pictures/papers.ts';
import { props } from './pictures/props.ts';
import { room } from './pictures/room.ts';
import { scenes } from './pictures/scenes.ts';
import { surprises } from './pictures/surprises.ts';
import { tokens } from './pictures/tokens.ts';
import { appIcons } from './pictures/appIcons.ts';
import { backgrounds } from './pictures/wallpapers.ts';

/** Each family gets a table of its own, so that a screen loads only what it shows. */
export const families: Record<string, Family> = {
  characters,
  characterFaces,
  characterCare,
  scenes,
  tokens,
  icons,
  moods,
  moodFaces,
  emoji,
  friends,
  addMenu,
  frames,
  backgrounds,
  papers,
  lock,
  onboarding,
  firstRun,
  room,
  badges,
  care,
  props,
  surprises,
  appIcons,
  clips,
};
