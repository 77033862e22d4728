import type { RoomCharacterId } from '@/room/catalogue/characters';
import { characterFacesArt } from '@/ui/art/characterFaces.generated';
import { charactersArt } from '@/ui/art/characters.generated';
import type { Picture } from '@/ui/art/picture';

/** Every layer's canvas is larger than the body's box by this, so that ears, hats and wings may stick out. */
export const NOLLO_CANVAS_OVERSCAN = 1.6;
/** Width by height of the drawn body. */
export const NOLLO_BODY_ASPECT = 0.99;

export type CharacterPose = 'idle';
export type CharacterArt = { still: Picture; animated?: Picture };

export const FACE_FRAMES = [
  'blink',
  'ear-left-1',
  'ear-left-2',
  'ear-right-1',
  'ear-right-2',
  'mouth-smile-1',
  'mouth-smile-2',
  'mouth-pout-1',
  'mouth-pout-2',
  'mouth-open',
] as const;
export type FaceFrame = (typeof FACE_FRAMES)[number];

export const HELLO_FRAMES = ['nollo-hi-1', 'nollo-hi-2', 'nollo-hi-3', 'nollo-hi-4'] as const;
export type HelloFrame = (typeof HELLO_FRAMES)[number];

/** All poses are drawn as the idle one. */
export const characterArt = (character: RoomCharacterId, _pose: CharacterPose = 'idle'): CharacterArt => ({
  still: charactersArt[`nollo/characters/${character}`],
});

export const characterThumbnail = (character: RoomCharacterId): Picture =>
  charactersArt[`nollo/characters/thumbnails/${character}`];

/** Pieces that lie on the still body and hide what they replace. */
export const characterFace = (character: RoomCharacterId): Record<FaceFrame, Picture> => {
  const frame = (name: FaceFrame) => characterFacesArt[`nollo/characters/face/${character}-${name}`];
  return {
    blink: frame('blink'),
    'ear-left-1': frame('ear-left-1'),
    'ear-left-2': frame('ear-left-2'),
    'ear-right-1': frame('ear-right-1'),
    'ear-right-2': frame('ear-right-2'),
    'mouth-smile-1': frame('mouth-smile-1'),
    'mouth-smile-2': frame('mouth-smile-2'),
    'mouth-pout-1': frame('mouth-pout-1'),
    'mouth-pout-2': frame('mouth-pout-2'),
    'mouth-open': frame('mouth-open'),
  };
};

/** Whole cats that wave. */
export const helloArt = (frame: HelloFrame): Picture => charactersArt[`nollo/characters/${frame}`];

export const NOLLO_ART: Record<CharacterPose, CharacterArt> = { idle: characterArt('nollo') };
