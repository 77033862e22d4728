import { useEffect } from 'react';
import type { ScreenProps } from '@/app/navigation/routes';
import { useVillageEnabled } from './useVillageEnabled';
import { NolloRoomScreen } from '@/room/screen/NolloRoomScreen';

/** The room, and what leads from outside through it into the village. */
export function HomeRoomRoute(props: ScreenProps<'NolloRoom'>) {
  const { navigation, route } = props;
  const { openVillage, villageCode, villageEntry, villageVisit } = route.params ?? {};
  const isOn = useVillageEnabled();
  useEffect(() => {
    if ([openVillage, villageCode, villageEntry, villageVisit].every((param) => param === undefined)) return;
    navigation.setParams({
      openVillage: undefined,
      villageCode: undefined,
      villageEntry: undefined,
      villageVisit: undefined,
    });
    if (isOn && typeof openVillage === 'number')
      navigation.navigate('Village', { at: openVillage, ...(villageCode && { code: villageCode }) });
  }, [navigation, isOn, openVillage, villageCode, villageEntry, villageVisit]);
  return <NolloRoomScreen {...props} />;
}
