import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';

/**
 * Covers a jar, and reports where it was tapped, measured from its left side. It is hidden from screen readers and the
 * keyboard, since it is only for playing.
 */
export function JarTouch(props: { onTap: (x: number, y: number) => void; testID?: string }) {
  const pressPoint = useRef({ x: 0, y: 0 });
  return (
    <Pressable
      testID={props.testID}
      accessible={false}
      tabIndex={-1}
      onPressIn={({ nativeEvent }) => {
        pressPoint.current = { x: nativeEvent.locationX, y: nativeEvent.locationY };
      }}
      onPress={() => props.onTap(pressPoint.current.x, pressPoint.current.y)}
      style={styles.area}
    />
  );
}

const styles = StyleSheet.create({ area: { position: 'absolute', inset: 0, cursor: 'auto' } });
