import { whoseName, type RoomCharacterId } from '@/room/catalogue/characters';
import type { I18n } from '@/ui/locale/i18n';
import type { PlainTextKey } from '@/ui/locale/texts/Texts';

type Keys = { beside: PlainTextKey; tap: PlainTextKey };

const NOLLO: Keys = { beside: 'thanks.withNollo', tap: 'thanks.nolloTap' };
const FRIENDS: Partial<Record<RoomCharacterId, Keys>> = {
  rududi: { beside: 'thanks.withRududi', tap: 'thanks.rududiTap' },
  'friend-zivi': { beside: 'thanks.withZivi', tap: 'nolloFriends.zivi' },
  'friend-dav': { beside: 'thanks.withDav', tap: 'nolloFriends.dav' },
  'friend-dora': { beside: 'thanks.withDora', tap: 'nolloFriends.dora' },
};

const keysOf = (id: string) => FRIENDS[whoseName(id)] ?? NOLLO;

/** Returns "with Nollo", or "with" and the name of the friend that the user has chosen instead of the cat. */
export const withCharacterLine = ({ t }: I18n, id: string): string => t(keysOf(id).beside);

/** Returns the label that screen readers use for the character. */
export const characterTapLabel = ({ t }: I18n, id: string): string => t(keysOf(id).tap);
