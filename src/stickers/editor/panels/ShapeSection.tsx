import { Pressable, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { chosenButton } from '@/platform/accessibility';
import { useSettings } from '@/ui/locale/SettingsContext';
import { OneLineText } from '@/ui/text/OneLineText';
import { SHAPES, type StickerShape } from '../stickerLook';
import { Panel } from './Panel';
import { useOptionColors } from './useOptionColors';

const ALL: readonly StickerShape[] = ['original', 'circle', 'heart', 'star'];

export function ShapeSection(props: { shape: StickerShape; onShapeChange: (shape: StickerShape) => void }) {
  const { t } = useSettings().i18n;
  return (
    <Panel label={t('stickerEditor.shape')}>
      {ALL.map((shape) => (
        <ShapeButton
          key={shape}
          shape={shape}
          isChosen={shape === props.shape}
          onPress={() => props.onShapeChange(shape)}
        />
      ))}
    </Panel>
  );
}

function ShapeButton(props: { shape: StickerShape; isChosen: boolean; onPress: () => void }) {
  const { shape, isChosen } = props;
  const label = useSettings().i18n.t('stickerEditor.shapes')[shape];
  const { fill, line, word } = useOptionColors(isChosen);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      {...chosenButton(isChosen)}
      onPress={props.onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Svg viewBox="0 0 100 100" style={StyleSheet.absoluteFill} aria-hidden>
        <Path
          d={SHAPES[shape]}
          fill={fill}
          stroke={line}
          strokeWidth={isChosen ? 3 : 1.5}
          strokeDasharray={isChosen ? undefined : [6, 4]}
          strokeLinejoin="round"
        />
      </Svg>
      <OneLineText fontFam={isChosen ? 'bold' : 'medium'} style={[styles.label, { color: word }]}>
        {label}
      </OneLineText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, maxWidth: 96, aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  label: { maxWidth: '84%', fontSize: 12 },
  pressed: { opacity: 0.8 },
});
