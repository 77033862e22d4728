import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { STICKY_NOTE_CHECK_PATH, STICKY_NOTE_TYPE } from '@/data/items/words/stickyNote';

const { box, boxRadius, boxStroke, checkStroke } = STICKY_NOTE_TYPE;

type Props = { done: boolean; ink: string; size?: number };

export function StickyNoteCheckbox({ done, ink, size = box }: Props) {
  const border = (boxStroke * size) / box;
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: (boxRadius * size) / box,
        borderWidth: border,
        borderColor: ink,
      }}
    >
      {done && (
        <Svg
          width={size}
          height={size}
          viewBox={`0 0 ${box} ${box}`}
          style={{ position: 'absolute', top: -border, start: -border }}
        >
          <Path
            d={STICKY_NOTE_CHECK_PATH}
            fill="none"
            stroke={ink}
            strokeWidth={checkStroke}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      )}
    </View>
  );
}
