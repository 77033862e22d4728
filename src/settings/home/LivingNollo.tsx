import { OwnNollo } from '@/room/cat/OwnNollo';
import { characterSizeFor } from '@/streaks/art/StreakCharacter';
import { HEADER_NOLLO_BOX } from './headerNolloBox';

const HEADER_NOLLO_SIZE = characterSizeFor(HEADER_NOLLO_BOX);

/** The animated cat from the user's room, with its current outfit. */
export const LivingNollo = () => <OwnNollo size={HEADER_NOLLO_SIZE} />;
