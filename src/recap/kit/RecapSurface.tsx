import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useRecapCards } from './RecapCardContext';

/** The background of tiles and rows. */
export function RecapSurface({
  tinted = false,
  style,
  children,
}: {
  tinted?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const { colors } = useRecapCards();
  return (
    <View
      style={[
        styles.surface,
        {
          backgroundColor: tinted ? colors.well : colors.card,
          borderColor: colors.cardLine,
          boxShadow: `0px 5px 12px 0px ${colors.shadow}`,
        },
        style,
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ surface: { borderRadius: 20, borderWidth: 1 } });
