import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import type { NavigationRef } from '@/app/navigation/routes';
import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import { useStore } from '@/app/runtime/useStore';
import { useCurrentScreen } from '@/app/screen/currentScreen';
import { askVillageInbox } from '@/village/inbox/askVillageInbox';
import { followForegroundPushes } from './foregroundCopies';
import { pendingVillageTap, type VillageTap } from './villageTaps';

/** Leads from a tapped notification of the village to the room or to the village, as soon as no lock is in the way. */
export function useVillageTaps(navigationRef: NavigationRef): void {
  const tap = useStore(pendingVillageTap);
  const { currentScreenName: screen } = useCurrentScreen();
  const isRoomOn = useRemoteConfig().getRoomDecorationEnabled();

  useEffect(() => followForegroundPushes(() => askVillageInbox(true)), []);
  useEffect(() => {
    if (!tap || !navigationRef.isReady() || !screen || screen === 'PasswordScreen') return;
    pendingVillageTap.set(null);
    if (!isRoomOn) return;
    const params = { screen: 'Home', params: { screen: 'NolloRoom', params: roomParams(tap), pop: true } };
    navigationRef.dispatch(StackActions.popTo('DrawerRoute', { screen: 'MainTabs', params }));
    if (tap.type !== 'village_likes') askVillageInbox(true);
  }, [tap, screen, isRoomOn, navigationRef]);
}

const roomParams = ({ type }: VillageTap) =>
  type === 'village_likes'
    ? { openVillage: Date.now(), villageEntry: 'heart_push' }
    : { villageVisit: Date.now() };
