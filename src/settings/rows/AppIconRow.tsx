import { useSettings } from '@/ui/locale/SettingsContext';
import { PageRow } from './PageRow';

export function AppIconRow() {
  const { t } = useSettings().i18n;
  return (
    <PageRow page="SettingsAppIcon" icon="appIcon" label={t('settingsPage.appIcon')} testID="row-app-icon" />
  );
}
