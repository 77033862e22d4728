import type { CareRecord, LineCounter } from '@/care/record/careRecord';
import { DEFAULT_ROOM_CHARACTER, whoseName, type RoomCharacterId } from '@/room/catalogue/characters';

/** How many lines each list has; a test holds them to the texts. */
export const CARE_LINE_POOL_SIZES: Record<LineCounter, number> = {
  hello: 6,
  eat: 3,
  giftStar: 4,
  giftNormal: 5,
  reaction: 4,
};

/** Only the cat itself says it. */
const OWN_HELLO = 5;

/** Which line comes next, and the record that knows that it was said. */
export function nextLine(record: CareRecord, pool: LineCounter, character: RoomCharacterId) {
  const isFriend = whoseName(character) !== DEFAULT_ROOM_CHARACTER;
  const size = pool === 'hello' && isFriend ? OWN_HELLO : CARE_LINE_POOL_SIZES[pool];
  const said = record.lines[pool];
  return { index: said % size, record: { ...record, lines: { ...record.lines, [pool]: said + 1 } } };
}
