import { StyleSheet, View } from 'react-native';
import { RoomRewardFlight } from '@/coins/view/RoomRewardFlight';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useRoomClaim } from './RoomClaim';

export function ClaimFlight() {
  const { layer, way, shown, clock } = useRoomClaim();
  const reduceMotion = usePrefersReducedMotion();
  return (
    <View ref={layer} style={styles.layer} pointerEvents="none">
      {way && shown && (
        <RoomRewardFlight
          key={shown.nonce}
          {...way}
          clock={clock}
          gainText={`+${shown.amount}`}
          reduceMotion={reduceMotion}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', inset: 0 } });
