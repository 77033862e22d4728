import { useSettings } from '@/ui/locale/SettingsContext';
import { PageRow } from './PageRow';

export function StartScreenRow() {
  const { i18n, startScreen } = useSettings();
  const { t } = i18n;
  return (
    <PageRow
      page="SettingsStartScreen"
      icon="startScreen"
      label={t('settingsPage.startScreen')}
      value={t(
        startScreen === 'journals' ? 'settingsPage.startScreenJournal' : 'settingsPage.startScreenRoom',
      )}
      testID="row-start-screen"
    />
  );
}
