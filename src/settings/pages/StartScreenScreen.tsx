import { useSettings } from '@/ui/locale/SettingsContext';
import { ChoiceFootnote, ChoicePage } from '@/ui/settings/ChoicePage';
import { SettingsChoiceList } from '@/ui/settings/SettingsChoiceList';

export function StartScreenScreen() {
  const { i18n, startScreen = 'home', updateStartScreen } = useSettings();
  const { t } = i18n;
  return (
    <ChoicePage
      title={t('settingsPage.startScreen')}
      testID="settings-start-screen"
      headerTestID="start-screen-header"
    >
      <SettingsChoiceList
        choices={[
          { value: 'home', label: t('settingsPage.startScreenRoom') },
          { value: 'journals', label: t('settingsPage.startScreenJournal') },
        ]}
        selected={startScreen}
        onSelect={(value) => updateStartScreen(value === 'journals' ? value : 'home')}
        testIDPrefix="start-screen-option"
      />
      <ChoiceFootnote>{t('settingsPage.startScreenDescription')}</ChoiceFootnote>
    </ChoicePage>
  );
}
