import { whoseName, type RoomCharacterId } from '@/room/catalogue/characters';
import type { PlainTextKey } from '@/ui/locale/texts/Texts';

const NAMES: Partial<Record<RoomCharacterId, PlainTextKey>> = {
  rududi: 'referral.giftRududiName',
  'friend-zivi': 'nolloFriends.zivi',
  'friend-dav': 'nolloFriends.dav',
  'friend-dora': 'nolloFriends.dora',
};

export const catNameKey = (character: RoomCharacterId): PlainTextKey =>
  NAMES[whoseName(character)] ?? 'thanks.nolloTap';
