import { View } from 'react-native';
import { STICKY_NOTE_CHECK_PATH, STICKY_NOTE_TYPE } from '@/data/items/words/stickyNote';
import { StrokeIcon } from '@/ui/marks/StrokeIcon';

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
        <StrokeIcon
          d={STICKY_NOTE_CHECK_PATH}
          color={ink}
          size={size}
          grid={box}
          strokeWidth={checkStroke}
          style={{ position: 'absolute', top: -border, start: -border }}
        />
      )}
    </View>
  );
}
