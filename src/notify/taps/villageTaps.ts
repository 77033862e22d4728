import type { TapKind } from '@/app/navigation/links/TapKind';
import { askVillageInbox } from '@/village/inbox/askVillageInbox';

export const VILLAGE_ANDROID_CHANNEL_ID = 'village';

/** A friend's feeling or gift waits in the room. */
export const villageVisit: TapKind = {
  open(_data, app) {
    if (!openRoom(app, { villageVisit: Date.now() })) return;
    askVillageInbox(true);
  },
  inFront: { channelId: VILLAGE_ANDROID_CHANNEL_ID, onArrival: () => askVillageInbox(true) },
};

export const villageLikes: TapKind = {
  open: (_data, app) => void openRoom(app, { openVillage: Date.now(), villageEntry: 'heart_push' }),
};

type App = Parameters<NonNullable<TapKind['open']>>[1];

/** False where the room is switched off. */
function openRoom({ remote, popTo }: App, room: object): boolean {
  if (!remote.getRoomDecorationEnabled()) return false;
  const params = { screen: 'Home', params: { screen: 'NolloRoom', params: room, pop: true } };
  popTo('DrawerRoute', { screen: 'MainTabs', params });
  return true;
}
