import { useIsFloatingTabBar } from '@/app/screen/tabBar/tabBarInsets';
import { openNewNote } from '@/editor/navigation/openNewNote';
import { WriteFab } from '@/journals/fab/WriteFab';
import { useRoomScreen } from '../RoomScreenContext';

/** Other bars have a button of their own. */
export function WriteButton() {
  const { navigation } = useRoomScreen();
  return useIsFloatingTabBar() && <WriteFab onPress={() => openNewNote(navigation)} />;
}
