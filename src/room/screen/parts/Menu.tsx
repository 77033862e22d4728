import { RoomMenu, type RoomMenuEntry } from '../chrome/RoomMenu';
import { useRoomScreen, type RoomScreen } from '../RoomScreenContext';
import type { TextKey } from '@/ui/locale/texts/Texts';
import { useSettings } from '@/ui/locale/SettingsContext';

type Entry = Omit<RoomMenuEntry, 'accessibilityLabel' | 'onPress'> & {
  label: Extract<TextKey, `room.menu.${string}`>;
  open: (screen: RoomScreen) => void;
};

/** From the toggle outwards, one line each. */
const ENTRIES: readonly Entry[] = [];

export function Menu() {
  const screen = useRoomScreen();
  const { t } = useSettings().i18n;
  const items = ENTRIES.map(({ label, open, ...item }) => ({
    ...item,
    accessibilityLabel: t(label),
    onPress: () => open(screen),
  }));
  return <RoomMenu items={items} openWidth={screen.menuOpenWidth} />;
}
