import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/ui/buttons/PillButton';
import { CelebrationConfetti } from '@/ui/celebrations/CelebrationConfetti';
import { CelebrationGlow } from '@/ui/celebrations/CelebrationGlow';
import { ConfettiBurst, type ConfettiBurstHandle } from '@/ui/celebrations/ConfettiBurst';
import { OnceShimmer } from '@/ui/celebrations/OnceShimmer';
import { AppColors } from '@/ui/theme/AppColors';

const AREA = { width: 280, height: 160 };

export function Celebrations() {
  const burst = useRef<ConfettiBurstHandle>(null);
  const [round, setRound] = useState(0);
  return (
    <View style={styles.column}>
      <View style={[styles.stage, AREA]}>
        <CelebrationGlow size={140} />
        <ConfettiBurst ref={burst} area={AREA} />
        <OnceShimmer key={round} {...AREA} delayMs={300} durationMs={900} />
        {round > 0 && <CelebrationConfetti key={`confetti ${round}`} />}
      </View>
      <PillButton label="burst" variant="outline" onPress={() => burst.current?.burst()} />
      <PillButton label="fall and shimmer" variant="outline" onPress={() => setRound(round + 1)} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  stage: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: AppColors.purple,
  },
});
