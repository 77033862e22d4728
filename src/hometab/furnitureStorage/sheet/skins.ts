import { ROOM_CHARACTERS, type RoomCharacter, type RoomCharacterId } from '@/room/catalogue/characters';
import type { PlainTextKey } from '@/ui/locale/texts/Texts';

const NAME_KEYS: Record<RoomCharacterId, PlainTextKey> = {
  nollo: 'room.skins.names.original',
  'skin-pink': 'room.skins.names.pink',
  'skin-grey': 'room.skins.names.grey',
  'skin-black': 'room.skins.names.black',
  'skin-orange': 'room.skins.names.orange',
  'skin-grey-tabby': 'room.skins.names.greyTabby',
  'skin-freckles': 'room.skins.names.freckles',
  'skin-siamese': 'room.skins.names.siamese',
  'skin-cow': 'room.skins.names.cow',
  'skin-orange-ears': 'room.skins.names.orangeEars',
  'skin-tuxedo': 'room.skins.names.tuxedo',
  'skin-grey-and-white': 'room.skins.names.greyAndWhite',
  rududi: 'referral.giftRududiName',
  'friend-zivi': 'nolloFriends.zivi',
  'friend-dav': 'nolloFriends.dav',
  'friend-dora': 'nolloFriends.dora',
};

const names = new Map<string, PlainTextKey>(Object.entries(NAME_KEYS));
export const characterNameKey = (id: string): PlainTextKey | undefined => names.get(id);

type SkinTabGroup = {
  id: string;
  headerKey: PlainTextKey;
  tiles: readonly { id: RoomCharacterId; nameKey: PlainTextKey }[];
};

const tilesOf = (group: RoomCharacter['group']) =>
  ROOM_CHARACTERS.filter((character) => character.group === group).map(({ id }) => ({
    id,
    nameKey: NAME_KEYS[id],
  }));

/** The skins of the cat, and the friends that can take its place. */
export const SKIN_TAB_GROUPS: readonly SkinTabGroup[] = [
  { id: 'skins', headerKey: 'room.skins.header', tiles: tilesOf('skin') },
  { id: 'friends', headerKey: 'room.skins.friendsHeader', tiles: tilesOf('friend') },
];
