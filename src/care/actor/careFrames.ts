import type { ImageSourcePropType } from 'react-native';
import { characterArt, characterFace } from '@/room/cat/characterArt';
import { DEFAULT_ROOM_CHARACTER, type RoomCharacterId } from '@/room/catalogue/characters';
import type { Outfit } from '@/room/catalogue/wardrobe';
import { characterCareArt } from '@/ui/art/characterCare.generated';

export const CARE_FRAME_KEYS = [
  'base',
  'happy',
  'open',
  'earR1',
  'earR2',
  'fold1',
  'fold2',
  'fold3',
  'earFold1',
  'earFold2',
  'earFold3',
  'earFold1Open',
  'earFold2Open',
] as const;
export type CareFrameKey = (typeof CARE_FRAME_KEYS)[number];

export const CARE_OVERLAY_KEYS = ['blink', 'chewSmall', 'chewWide'] as const;
export type CareOverlayKey = (typeof CARE_OVERLAY_KEYS)[number];

type CareFrameSet = {
  frames: Record<CareFrameKey, ImageSourcePropType>;
  overlays: Record<CareOverlayKey, ImageSourcePropType>;
};

/** Whole cats for each frame, and what lies over them. Under a hat no ear may move. */
export function careFrameSet(character: RoomCharacterId, { headgear, onesie }: Outfit): CareFrameSet {
  const drawn = (name: 'happy' | 'open' | `ear-r-${1 | 2}` | `fold-${1 | 2 | 3}` | EarFold) =>
    characterCareArt[`nollo/characters/care/${character}-${name}`].source;
  const base = characterArt(character).still.source;
  const happy = drawn('happy');
  const open = drawn('open');
  const isCovered = Boolean(headgear ?? onesie);
  const ears = (name: Parameters<typeof drawn>[0], instead: ImageSourcePropType) =>
    isCovered ? instead : drawn(name);

  const face = characterFace(character);
  const isNollo = character === DEFAULT_ROOM_CHARACTER;
  return {
    frames: {
      base,
      happy,
      open,
      earR1: ears('ear-r-1', happy),
      earR2: ears('ear-r-2', happy),
      fold1: ears('fold-1', happy),
      fold2: ears('fold-2', happy),
      fold3: ears('fold-3', happy),
      earFold1: ears('ear-fold-1', base),
      earFold2: ears('ear-fold-2', base),
      earFold3: ears('ear-fold-3', base),
      earFold1Open: ears('ear-fold-open-1', open),
      earFold2Open: ears('ear-fold-open-2', open),
    },
    overlays: {
      blink: face.blink.source,
      chewSmall: face[isNollo ? 'mouth-pout-2' : 'mouth-smile-1'].source,
      chewWide: face[isNollo ? 'mouth-smile-1' : 'mouth-smile-2'].source,
    },
  };
}

type EarFold = `ear-fold-${1 | 2 | 3}` | `ear-fold-open-${1 | 2}`;
