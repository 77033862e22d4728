import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { characterTapLabel } from '@/room/edit/characterLines';
import { FITTING_FLOOR, FITTING_WALL, fittingLayout } from '@/room/edit/fittingDesign';
import { FittingRoom } from '@/room/edit/FittingRoom';
import { useRoom } from '@/room/state/roomState';
import { STORAGE_SHEET_RADIUS } from '@/room/storage/measures';
import { useSettings } from '@/ui/locale/SettingsContext';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';

/** Only wall stands behind the top row. */
const WALL_ABOVE = 70;

type Props = { width: number; height: number };

/** The cat before its mirror, above the sheet of clothes. */
export function DressingStage({ width, height }: Props) {
  const { i18n } = useSettings();
  const character = useRoom((room) => room.character);
  const outfit = useRoom((room) => room.outfit);
  const isStill = usePrefersReducedMotion();
  const [tap, setTap] = useState<{ nonce: number; side: 'left' | 'right' }>({ nonce: 0, side: 'left' });
  const room = { width, height: Math.max(0, height - WALL_ABOVE) };
  return (
    <Animated.View
      entering={FadeIn.duration(180)}
      exiting={FadeOut.duration(140)}
      style={[styles.stage, { height: height + STORAGE_SHEET_RADIUS }]}
    >
      <View style={styles.wall}>
        {fittingLayout(room).stripes.map((stripe) => (
          <View key={stripe.left} style={[styles.stripe, stripe]} />
        ))}
      </View>
      <View style={{ height: room.height }}>
        <FittingRoom
          outfit={outfit}
          character={character}
          animate={!isStill}
          bounce={!isStill}
          tapReactNonce={tap.nonce}
          tapReactSide={tap.side}
          onTap={(side) => setTap({ nonce: tap.nonce + 1, side })}
          a11yLabel={characterTapLabel(i18n, character)}
        />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  stage: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    direction: 'ltr',
    overflow: 'hidden',
    backgroundColor: FITTING_FLOOR,
  },
  wall: { height: WALL_ABOVE, backgroundColor: FITTING_WALL.light },
  stripe: { position: 'absolute', top: 0, bottom: 0, backgroundColor: FITTING_WALL.dark },
});
