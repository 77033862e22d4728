import { RoomMenu, type RoomMenuEntry } from '../chrome/RoomMenu';
import { useRoomScreen, type RoomScreen } from '../RoomScreenContext';
import type { TextKey } from '@/ui/locale/texts/Texts';
import { roomArt } from '@/ui/art/room.generated';
import { useSettings } from '@/ui/locale/SettingsContext';

type Entry = Omit<RoomMenuEntry, 'accessibilityLabel' | 'onPress'> & {
  label: Extract<TextKey, `room.menu.${string}`>;
  open: (screen: RoomScreen) => void;
};

const MENU_DECORATE_TINT = '#FFFDD3';

/** From the toggle outwards, one each. TODO: the shop before them, the wardrobe after them. */
const ENTRIES: readonly Entry[] = [
  {
    id: 'decorate',
    icon: roomArt['room/menu-decorate'].source,
    tint: MENU_DECORATE_TINT,
    label: 'room.menu.decorate',
    open: ({ setMode }) => setMode('edit'),
  },
];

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
