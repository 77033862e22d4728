import { Pressable, StyleSheet, View } from 'react-native';
import { selectionAsync } from '@/ui/haptics';
import { useSettings } from '@/ui/locale/SettingsContext';
import { FitText } from '@/ui/text/fit/FitText';
import { SameSize } from '@/ui/text/fit/SameSize';
import { FEELING_TINTS, FeelingIcon } from '../kit/feelingArt';
import { TINTED_TILE_TEXT_COLOR, useVillageSheetTheme } from '../kit/villageTheme';
import { VILLAGE_FEELINGS, type VillageFeeling } from '../rules/feelings';

const ROWS = [VILLAGE_FEELINGS.slice(0, 4), VILLAGE_FEELINGS.slice(4)];

type Props = { chosen: VillageFeeling; onChoose: (feeling: VillageFeeling) => void; disabled?: boolean };

/** Lets the user choose one of the feelings. */
export function FeelingGrid({ chosen, onChoose, disabled = false }: Props) {
  const theme = useVillageSheetTheme();
  const { t } = useSettings().i18n;
  return (
    <View role="radiogroup" style={[styles.grid, disabled && styles.disabled]}>
      <SameSize>
        {ROWS.map((row) => (
          <View key={row[0]} style={styles.row}>
            {row.map((feeling) => {
              const isChosen = feeling === chosen;
              return (
                <Pressable
                  key={feeling}
                  role="radio"
                  aria-checked={isChosen}
                  aria-disabled={disabled}
                  disabled={disabled}
                  onPress={() => {
                    void selectionAsync();
                    onChoose(feeling);
                  }}
                  style={[styles.tile, { backgroundColor: isChosen ? FEELING_TINTS[feeling] : theme.tile }]}
                  testID={`village-feeling-${feeling}`}
                >
                  <FeelingIcon feeling={feeling} size={46} />
                  <FitText
                    fontFam={isChosen ? 'bold' : 'medium'}
                    numberOfLines={2}
                    maxFontSizeMultiplier={1.3}
                    style={[styles.name, { color: isChosen ? TINTED_TILE_TEXT_COLOR : theme.text }]}
                  >
                    {t(`village.feelings.names.${feeling}`)}
                  </FitText>
                  {isChosen && <View style={styles.dot} />}
                </Pressable>
              );
            })}
          </View>
        ))}
      </SameSize>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: 8 },
  disabled: { opacity: 0.45 },
  row: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    minHeight: 104,
    alignItems: 'center',
    gap: 4,
    borderRadius: 20,
    paddingTop: 10,
    paddingHorizontal: 2,
  },
  name: { fontSize: 12, textAlign: 'center' },
  dot: {
    position: 'absolute',
    top: 9,
    end: 9,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: '#651DFF',
  },
});
