import { useRemoteConfig } from '@/app/remote/useRemoteConfig';
import type { LandingHome } from './landingOf';

export function useLandingHome(): LandingHome {
  const { getRoomDecorationEnabled, getVillageEnabled } = useRemoteConfig();
  return {
    isVillageOn: getRoomDecorationEnabled() && getVillageEnabled(),
    // TODO: ask the seasons in force, the room and the first run.
    isPassOpen: false,
    isRoomReady: false,
    isBlocked: false,
  };
}
