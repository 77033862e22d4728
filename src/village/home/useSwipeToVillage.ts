import { useRoomScreen } from '@/room/screen/RoomScreenContext';
import { turnedTo } from './sideways';
import { useVillageEnabled } from './useVillageEnabled';

/** Told how far a finger has pulled the room, it leads over to the village. */
export function useSwipeToVillage(): (x: number, y: number) => void {
  const { navigation, mode, tutorial } = useRoomScreen();
  const isOpen = useVillageEnabled() && mode === 'home' && !tutorial.isOn;
  return (x, y) => {
    if (isOpen && turnedTo(x, y) === 'village') navigation.navigate('Village');
  };
}
