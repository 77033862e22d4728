import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useStickersReady } from '@/bench/useStickersReady';
import { EXAMPLE_JAR_STICKER_IDS } from '@/stickers/jar/core/exampleStickers';
import { createPiles } from '@/stickers/jar/sheet/piles';
import { StillJar } from '@/stickers/jar/sheet/StillJar';
import { JAR_STYLE_SETS, stickerJarStylesInSet } from '@/stickers/jar/styles/jarStyles';
import { UiProviders } from '@/ui/UiProviders';
import { AppColors } from '@/ui/theme/AppColors';

const GAP = 16;
const THEMES = ['light', 'dark'] as const;

/** Every dress of the month's jar by day and by night, holding as many stickers as the address says: `/jars?40`. */
export default function Jars() {
  const isReady = useStickersReady();
  const [pileFor] = useState(createPiles);
  const column = useWindowDimensions().width / THEMES.length;
  const count = Number(location.search.slice(1));
  const bodies = Array.from({ length: count }, (_, at) => ({
    id: at,
    moodId: EXAMPLE_JAR_STICKER_IDS[at % EXAMPLE_JAR_STICKER_IDS.length] ?? 0,
  }));
  const rows = (['free', ...JAR_STYLE_SETS] as const).flatMap(stickerJarStylesInSet);
  return (
    <UiProviders>
      <ScrollView testID="jars" contentContainerStyle={styles.columns}>
        {isReady &&
          THEMES.map((colorTheme) => (
            <View
              key={colorTheme}
              style={[styles.column, { backgroundColor: AppColors.background[colorTheme] }]}
            >
              {rows.map((row) => (
                <View key={row.id} style={styles.jar}>
                  <StillJar {...{ row, colorTheme, bodies, pileFor }} jarWidth={column - 2 * GAP} scale={1} />
                </View>
              ))}
            </View>
          ))}
      </ScrollView>
    </UiProviders>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  column: { flex: 1, gap: 2 * GAP, padding: GAP },
  jar: { height: 130 },
});
