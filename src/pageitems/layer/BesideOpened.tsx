import { useRef } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

type Props = { onPress: () => void; style: StyleProp<ViewStyle> };

/** Lies around what was opened over the page. Only presses that begin on it count: the finger that has opened it is lifted here too. */
export function BesideOpened({ onPress, style }: Props) {
  const hasBegun = useRef(false);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPressIn={() => {
        hasBegun.current = true;
      }}
      onPress={() => hasBegun.current && onPress()}
      style={style}
    />
  );
}
