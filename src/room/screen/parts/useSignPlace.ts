import { useIsFloatingTabBar } from '@/app/screen/tabBar/tabBarInsets';
import { signpostPlacement, TELESCOPE_ART, yardScale } from '@/room/mailbox/yardPlacement';
import { useLowWindow } from '@/ui/views/useLowWindow';
import { useUniverseOffer } from '@/universe/useUniverse';
import { useYardBelowBar } from '../house/yardRoom';
import { useRoomScreen } from '../RoomScreenContext';

/** In design units above the tab bar, and above the button to write. */
const LIFT = { alone: 20, aboveButton: 68 };

/** Where the way to the other rooms stands. The telescope has its place between it and the side of the yard. */
export function useSignPlace() {
  const { layout, seen } = useRoomScreen();
  const { isOffered } = useUniverseOffer();
  const scale = yardScale(layout.width);
  const belowBar = useYardBelowBar() / scale;
  const lift = useIsFloatingTabBar() ? LIFT.aboveButton : LIFT.alone;
  // On its side a phone has room beside the tab bar, and none above the button.
  const unseen = Math.max(0, layout.height - seen.size.height) / scale;
  const height = useLowWindow() ? unseen : belowBar + lift;
  return signpostPlacement(
    { width: layout.width, houseMargin: 0, telescope: isOffered, yardRoom: layout.apron },
    { cta: { width: 0, height }, telescopeWidth: TELESCOPE_ART.width },
  );
}
