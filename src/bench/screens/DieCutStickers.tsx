import { useSharedValue } from 'react-native-reanimated';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CAT_FRIEND_MOOD_STICKERS } from '@/stickers/catalog/moodStickers';
import { DieCutSticker } from '@/stickers/art/diecut/DieCutSticker';
import { TierBadge } from '@/stickers/art/TierBadge';
import { TierLabel } from '@/stickers/art/TierLabel';
import { TierStickerCard } from '@/stickers/art/TierStickerCard';
import type { StickerRecord } from '@/stickers/catalog/records';
import type { StickerTier } from '@/stickers/draws/tiers';

const TIERS: StickerTier[] = ['common', 'rare', 'epic', 'legendary'];
const SIZES = [40, 82, 120];

/** Every tier in every state, on paper and by night. */
export default function DieCutStickers() {
  return (
    <ScrollView testID="die-cut-sheet">
      <Held />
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
  const stickers = SIZES.map((_, place) => stickerOf(from + place, tier));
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

/** As if a finger held them all at the same place. */
function Held() {
  const [x, y, strength] = [useSharedValue(0.35), useSharedValue(0.3), useSharedValue(1)];
  const [turnX, turnY, wipe] = [useSharedValue(5), useSharedValue(-4), useSharedValue(0.5)];
  const light = { x, y, strength, turnX, turnY };
  return (
    <View style={styles.row} testID="die-cut-held">
      {TIERS.map((tier, place) => (
        <DieCutSticker key={tier} sticker={stickerOf(place, tier)} size={200} light={light} />
      ))}
      <DieCutSticker sticker={stickerOf(4, 'legendary')} size={120} empty wipe={wipe} />
    </View>
  );
}

const stickerOf = (place: number, tier: StickerTier): StickerRecord => {
  const sticker = CAT_FRIEND_MOOD_STICKERS[place];
  return { id: sticker?.id ?? 0, fileName: sticker?.fileName ?? '', tier };
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  words: { gap: 8 },
});
