import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useColorScheme, View } from 'react-native';
import { NolloCharacter } from '@/room/cat/NolloCharacter';
import { SpeechBubble } from '@/room/cat/speech/SpeechBubble';
import { ROOM_CHARACTER_IDS, type RoomCharacterId } from '@/room/catalogue/characters';
import { ANGEL_SET_OUTFIT, EMPTY_OUTFIT, wearGarment, WARDROBE_CATALOG } from '@/room/catalogue/wardrobe';
import { AppColors } from '@/ui/theme/AppColors';

const OUTFITS = [ANGEL_SET_OUTFIT, ...WARDROBE_CATALOG.map(({ id }) => wearGarment(EMPTY_OUTFIT, id))];
const LINES = [
  { tailSide: 'bottom', text: 'Morning. The page is still cool from the night.' },
  { tailSide: 'top', text: 'Nice.' },
  { tailSide: 'start', text: '🐈‍⬛ A guest with a very long tail.' },
] as const;
const alwaysFree = (listener: (free: boolean) => void) => {
  listener(true);
  return () => undefined;
};

/** All characters as they are and dressed, at the sizes in which they live, and what they say. A tap is answered. */
export default function Cats() {
  const colorTheme = useColorScheme() === 'dark' ? 'dark' : 'light';
  return (
    <ScrollView
      testID="cats"
      style={{ backgroundColor: AppColors.background[colorTheme] }}
      contentContainerStyle={styles.page}
    >
      {LINES.map(({ text, tailSide }) => (
        <SpeechBubble
          key={text}
          text={text}
          colorTheme={colorTheme}
          tailSide={tailSide}
          typed={tailSide !== 'start'}
          rim={tailSide === 'top' ? AppColors.mainPurple : undefined}
          style={styles.bubble}
        />
      ))}
      <Cat character="nollo" size={104} hello />
      {ROOM_CHARACTER_IDS.map((id) => (
        <Cat key={id} character={id} size={104} />
      ))}
      {OUTFITS.map((outfit, i) => (
        <Cat
          key={JSON.stringify(outfit)}
          character={ROOM_CHARACTER_IDS[i % ROOM_CHARACTER_IDS.length] ?? 'nollo'}
          size={72}
          outfit={outfit}
        />
      ))}
      {[34, 43, 84].map((size) => (
        <Cat key={size} character="nollo" size={size} />
      ))}
    </ScrollView>
  );
}

/** The first tap makes it wave. */
const helloAfter = (taps: number) => (taps > 0 ? 'now' : 'soon');

function Cat({ hello, ...cat }: { character: RoomCharacterId; size: number; outfit?: object; hello?: true }) {
  const [taps, setTaps] = useState(0);
  return (
    <Pressable onPress={() => setTaps(taps + 1)} style={styles.cat} testID={`${cat.character}-${cat.size}`}>
      <View>
        <NolloCharacter
          {...cat}
          watchFree={alwaysFree}
          tapReactNonce={taps}
          tapReactSide={taps % 2 ? 'left' : 'right'}
          firstHello={hello ? helloAfter(taps) : null}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap', padding: 24 },
  bubble: { width: '100%', marginBottom: 16 },
  cat: { padding: 18 },
});
