import { useIsFloatingTabBar } from '@/app/screen/tabBar/tabBarInsets';
import { RoomSignpost } from '@/room/homes/RoomSignpost';
import { useRoomHomesEnabled } from '@/room/homes/useShownHomes';
import { signpostPlacement, yardScale } from '@/room/mailbox/yardPlacement';
import { useSettings } from '@/ui/locale/SettingsContext';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useYardBelowBar } from '../house/yardRoom';
import { useRoomScreen } from '../RoomScreenContext';

/** In design units above the lower edge, and above the button to write. */
const LIFT = { alone: 20, aboveButton: 68 };

export function HomesSign() {
  const { layout, lighting, homes } = useRoomScreen();
  const { t } = useSettings().i18n;
  const belowBar = useYardBelowBar() / yardScale(layout.width);
  const lift = useIsFloatingTabBar() ? LIFT.aboveButton : LIFT.alone;
  const fades = !usePrefersReducedMotion();
  if (!useRoomHomesEnabled()) return null;
  const place = signpostPlacement(
    { width: layout.width, houseMargin: 0, telescope: false, yardRoom: layout.apron },
    { cta: { width: 0, height: belowBar + lift }, telescopeWidth: 0 },
  );
  return (
    <RoomSignpost
      end={place.start}
      bottom={place.bottom}
      art={place.art}
      artTint={lighting.yardArtTint}
      tintFade={{ fades, night: lighting.phase === 'night' }}
      accessibilityLabel={t('room.homes.title')}
      onPress={homes.open}
    />
  );
}
