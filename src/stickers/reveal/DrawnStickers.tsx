import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Navigation } from '@/app/navigation/routes';
import { TierStickerCard } from '@/stickers/art/TierStickerCard';
import { useStickerCatalog } from '@/stickers/catalog/catalogState';
import { getStickerName } from '@/stickers/catalog/stickerNames';
import { PillButton } from '@/ui/buttons/PillButton';
import { useSettings } from '@/ui/locale/SettingsContext';
import { CustomFontText } from '@/ui/text/CustomFontText';

/** TODO: the cauldron that bursts, and the moments of epic and legendary stickers. */
export function DrawnStickers(props: { ids: readonly number[]; navigation: Pick<Navigation, 'goBack'> }) {
  const { t, locale } = useSettings().i18n;
  const { findStickerFromId } = useStickerCatalog();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top + 48, paddingBottom: bottom + 32 }]}>
      <CustomFontText type="headline" style={styles.word}>
        {t('stickerResult.title')}
      </CustomFontText>
      <ScrollView contentContainerStyle={styles.cards}>
        {props.ids.map((id) => {
          const sticker = findStickerFromId(id);
          return (
            sticker && (
              <View key={id} testID={`drawn-${id}`} style={styles.card}>
                <TierStickerCard sticker={sticker} size={108} />
                <CustomFontText type="small" style={styles.word}>
                  {getStickerName(id, locale) ?? sticker.name}
                </CustomFontText>
              </View>
            )
          );
        })}
      </ScrollView>
      <PillButton
        label={t('stickerResult.claim')}
        onPress={() => props.navigation.goBack()}
        testID="drawn-done"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 24, paddingHorizontal: 24, backgroundColor: '#846BFF' },
  word: { textAlign: 'center', color: '#FFFFFF' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
  card: { width: 108, gap: 8 },
});
