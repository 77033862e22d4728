import { StyleSheet, View } from 'react-native';
import { RoomCharacterTile, SKIN_TAB_INK } from '@/hometab/furnitureStorage/sheet/RoomCharacterTile';
import { SKIN_TAB_GROUPS } from '@/hometab/furnitureStorage/sheet/skins';
import type { RoomCharacterId } from '@/room/catalogue/characters';
import { CHARACTER_GRID, gridTile } from '@/room/tiles/grid';
import type { I18n } from '@/ui/locale/i18n';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

type Props = {
  character: RoomCharacterId;
  onPick: (id: RoomCharacterId) => void;
  width: number;
  i18n: I18n;
};

/** The skins of the cat, and the friends that can take its place. All of them are available to everybody. */
export function CharacterShelf({ character, onPick, width, i18n }: Props) {
  const { colorTheme } = useTheme();
  const { tile } = gridTile(width, CHARACTER_GRID);
  return SKIN_TAB_GROUPS.map(({ id, headerKey, tiles }) => (
    <View key={id} style={styles.group}>
      <CustomFontText
        role="heading"
        fontFam="bold"
        style={[styles.header, { color: colorTheme === 'dark' ? AppColors.text.dark : SKIN_TAB_INK }]}
      >
        {i18n.t(headerKey)}
      </CustomFontText>
      <View style={styles.tiles}>
        {tiles.map((coat) => (
          <RoomCharacterTile
            key={coat.id}
            character={coat.id}
            name={i18n.t(coat.nameKey)}
            width={tile}
            inUse={coat.id === character}
            onPress={onPick}
            i18n={i18n}
          />
        ))}
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  group: { gap: 10, paddingHorizontal: CHARACTER_GRID.padding, marginTop: 8 },
  header: { fontSize: 15 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: CHARACTER_GRID.gap },
});
