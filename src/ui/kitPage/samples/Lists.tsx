import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useSettings } from '@/ui/locale/SettingsContext';
import { SettingsRow } from '@/ui/settings/SettingsRow';
import { SettingsRowIcon } from '@/ui/settings/SettingsRowIcon';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';
import { ReorderHandle, ReorderList } from '@/ui/views/ReorderList';

const SIZES = ['Small', 'Default', 'Large'] as const;

export function Lists() {
  const { colorTheme } = useTheme();
  const { t } = useSettings().i18n;
  const [sizes, setSizes] = useState([...SIZES]);
  const scroll = useAnimatedRef<Animated.ScrollView>();
  return (
    <Animated.ScrollView ref={scroll} style={styles.list}>
      <ReorderList
        data={sizes}
        keyExtractor={String}
        scrollableRef={scroll}
        onDragEnd={({ data }) => setSizes(data)}
        renderItem={({ item }) => (
          <SettingsRow
            label={t(`settingsPage.textSize${item}`)}
            accessory={
              <ReorderHandle accessibilityLabel={t(`settingsPage.textSize${item}`)}>
                <SettingsRowIcon
                  name="startScreen"
                  background={AppColors.lavender[colorTheme]}
                  color={AppColors.accentText[colorTheme]}
                />
              </ReorderHandle>
            }
          />
        )}
      />
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({ list: { height: 230 } });
