import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { characterTapLabel } from '@/room/edit/characterLines';
import { FITTING_DESIGN, FITTING_WALL, fittingLayout } from '@/room/edit/fittingDesign';
import { FittingRoom } from '@/room/edit/FittingRoom';
import { useRoom } from '@/room/state/roomState';
import { useSettings } from '@/ui/locale/SettingsContext';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useShop } from '../ShopContext';
import type { StageBox } from './HouseStage';

/** Only wall stands behind the header. */
const WALL_ABOVE = 70;
/** Where the rug ends. */
const RUG_END = 370;

/** The cat in what it tries on. The floor runs on behind the shelf. */
export function FittingStage({ box: { width, groundLine } }: { box: StageBox }) {
  const { trying, outfit } = useShop();
  const { i18n } = useSettings();
  const character = useRoom((room) => room.character);
  const isStill = usePrefersReducedMotion();
  const [tap, setTap] = useState<{ nonce: number; side: 'left' | 'right' }>({ nonce: 0, side: 'left' });
  const scale = Math.max(0, Math.min(width / FITTING_DESIGN.width, (groundLine - WALL_ABOVE) / RUG_END));
  const room = { width, height: FITTING_DESIGN.height * scale };
  return (
    <View style={[styles.stage, { width }]}>
      <View style={styles.wall}>
        {fittingLayout(room).stripes.map((stripe) => (
          <View key={stripe.left} style={[styles.stripe, stripe]} />
        ))}
      </View>
      <View style={{ height: room.height }}>
        <FittingRoom
          outfit={trying?.outfit ?? outfit}
          character={character}
          animate={!isStill}
          bounce={!isStill}
          tapReactNonce={tap.nonce}
          tapReactSide={tap.side}
          onTap={(side) => setTap({ nonce: tap.nonce + 1, side })}
          a11yLabel={characterTapLabel(i18n, character)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { position: 'absolute', inset: 0, direction: 'ltr', overflow: 'hidden', backgroundColor: '#FFEAD0' },
  wall: { height: WALL_ABOVE, backgroundColor: FITTING_WALL.light },
  stripe: { position: 'absolute', top: 0, bottom: 0, backgroundColor: FITTING_WALL.dark },
});
