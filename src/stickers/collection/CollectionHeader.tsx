import { StyleSheet, View } from 'react-native';
import { useSettings } from '@/ui/locale/SettingsContext';
import { BackHeader } from '@/ui/settings/BackHeader';
import { useTheme } from '@/ui/theme/ThemeContext';
import { SegmentedControl } from '@/ui/views/SegmentedControl';

type CollectionSection = 'packs' | 'all';

export function CollectionHeader(props: {
  section: CollectionSection;
  onChoose: (side: CollectionSection) => void;
  onBack: () => void;
}) {
  const { t } = useSettings().i18n;
  const { colorTheme } = useTheme();
  return (
    <View style={styles.header}>
      <BackHeader
        title={t('collection.title')}
        onBack={props.onBack}
        backAccessibilityLabel={t('settingsPage.back')}
        testID="collection"
      />
      <View style={styles.sides}>
        <SegmentedControl
          segments={[
            { key: 'packs', label: t('collection.packs') },
            { key: 'all', label: t('collection.allStickers') },
          ]}
          activeKey={props.section}
          onChange={props.onChoose}
          colorTheme={colorTheme}
          size="wide"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 19, paddingHorizontal: 20 },
  sides: { width: '100%', maxWidth: 440, alignSelf: 'center' },
});
