import { ScrollView, StyleSheet, View } from 'react-native';
import { CAT_FRIEND_MOOD_STICKERS } from '@/moods/stickers/moodStickers';
import { DieCutSticker } from '@/stickers/art/diecut/DieCutSticker';
import { TierBadge } from '@/stickers/art/TierBadge';
import { TierLabel } from '@/stickers/art/TierLabel';
import { TierStickerCard } from '@/stickers/art/TierStickerCard';
import type { StickerTier } from '@/stickers/draws/tiers';

const TIERS: StickerTier[] = ['common', 'rare', 'epic', 'legendary'];
const SIZES = [40, 82, 120];

/** Every tier in every state, on paper and by night. */
export default function DieCutStickers() {
  return (
    <ScrollView testID="die-cut-sheet">
      {['#FFFEFB', '#2A2436'].map((ground) => (
        <View key={ground} style={{ backgroundColor: ground }}>
          {TIERS.map((tier, row) => (
            <Row key={tier} tier={tier} from={row * SIZES.length} />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

function Row({ tier, from }: { tier: StickerTier; from: number }) {
  const stickers = CAT_FRIEND_MOOD_STICKERS.slice(from, from + SIZES.length).map((sticker) => ({
    ...sticker,
    fileName: sticker.fileName,
    tier,
  }));
  const [first] = stickers;
  return (
    <View style={styles.row}>
      {stickers.map((sticker, i) => (
        <DieCutSticker key={sticker.id} sticker={sticker} size={SIZES[i] ?? 0} still />
      ))}
      {stickers.map((sticker, i) => (
        <DieCutSticker key={sticker.id} sticker={sticker} size={SIZES[i] ?? 0} empty />
      ))}
      {first && (
        <>
          <TierStickerCard sticker={first} />
          <TierStickerCard sticker={first} silhouette lockBadge />
          <TierStickerCard sticker={first} size={64} blurred />
          <View style={styles.words}>
            <TierBadge tier={tier} />
            <TierBadge tier={tier} isNew />
            <TierLabel tier={tier} size="grid" />
            <TierLabel tier={tier} size="sheet" />
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  words: { gap: 8 },
});
