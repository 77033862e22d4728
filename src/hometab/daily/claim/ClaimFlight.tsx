import { StyleSheet, View } from 'react-native';
import { RoomRewardFlight } from '@/coins/view/RoomRewardFlight';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useRoomClaim } from './RoomClaim';

/** Shows the collected coins on their way to the header. */
export function ClaimFlight() {
  const { layer, way: flightPath, shown: flyingReward, clock } = useRoomClaim();
  const reduceMotion = usePrefersReducedMotion();
  return (
    <View ref={layer} style={styles.layer} pointerEvents="none">
      {flightPath && flyingReward && (
        <RoomRewardFlight
          key={flyingReward.nonce}
          {...flightPath}
          clock={clock}
          gainText={`+${flyingReward.amount}`}
          reduceMotion={reduceMotion}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', inset: 0 } });
