import type { RoomHome } from '@/room/model/roomHomes';
import type { I18n } from '@/ui/locale/i18n';

/** Of two that are equally old the later one comes first, and undated ones come last. */
export const sortRoomsNewestFirst = <Home extends Pick<RoomHome, 'createdAt'>>(
  homes: readonly Home[],
): Home[] =>
  homes
    .toReversed()
    .toSorted((one, other) => (other.createdAt ?? -Infinity) - (one.createdAt ?? -Infinity) || 0);

/** What the card for another room says. */
export const newRoomSub = (action: 'create' | 'full', slots: number, t: I18n['t']): string =>
  action === 'create' ? t('room.homes.newSubEmpty') : t('room.homes.newSubFull', { count: slots });
