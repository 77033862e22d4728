import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BetweenSides } from '@/app/screen/BetweenSides';
import { Region } from '../Region';
import { RoomScreenContext, useRoomScreen } from '../RoomScreenContext';

/** What stands in the yard. To it, the yard ends at the phone's camera. */
export function Yard() {
  const screen = useRoomScreen();
  const { left, right } = useSafeAreaInsets();
  const layout = { ...screen.layout, width: screen.layout.width - left - right };
  return (
    <BetweenSides>
      <RoomScreenContext value={{ ...screen, layout }}>
        <Region name="yard" />
      </RoomScreenContext>
    </BetweenSides>
  );
}
