import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useLandscapeLayout } from './useLandscapeLayout';

/** The object that the user works on, above its tools. In landscape, the tools are beside it. */
export function StageAndTools(props: {
  children: ReactNode;
  tools: ReactNode;
  toolsStyle?: StyleProp<ViewStyle>;
}) {
  const isLandscape = useLandscapeLayout();
  return (
    <View style={[styles.fill, isLandscape && styles.row]}>
      {props.children}
      <View style={[props.toolsStyle, isLandscape && styles.beside]}>{props.tools}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row' },
  beside: { width: '48%', alignSelf: 'center' },
});
