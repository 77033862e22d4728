import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppTextInput } from '@/ui/inputs/AppTextInput';
import { useSettings } from '@/ui/locale/SettingsContext';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';
import { SegmentedControl } from '@/ui/views/SegmentedControl';

export function Fields() {
  const { colorTheme } = useTheme();
  const { t } = useSettings().i18n;
  const [chosen, setChosen] = useState('a');
  const field = [
    styles.field,
    {
      color: AppColors.text[colorTheme],
      borderColor: AppColors.edge[colorTheme],
      backgroundColor: AppColors.searchInputContainerBackground[colorTheme],
    },
  ];
  const segments = [
    { key: 'a', label: t('today') },
    { key: 'b', label: t('settingsPage.textSizeDefault') },
    { key: 'c', label: t('settingsPage.textSizeExtraLarge') },
  ];
  return (
    <View style={styles.column}>
      <AppTextInput
        accessibilityLabel={t('search')}
        placeholder={t('search')}
        placeholderTextColor={AppColors.softText[colorTheme]}
        style={field}
      />
      <AppTextInput
        multiline
        accessibilityLabel={t('edit')}
        defaultValue={t('settingsPage.textSizeFootnote')}
        style={field}
      />
      {(['regular', 'soft', 'compact'] as const).map((size) => (
        <SegmentedControl
          key={size}
          size={size}
          colorTheme={colorTheme}
          segments={segments}
          activeKey={chosen}
          onChange={setChosen}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  field: { minHeight: 44, padding: 12, borderWidth: 1, borderRadius: 12, fontSize: 14 },
});
