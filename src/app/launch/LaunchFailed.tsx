import { useSettings } from '@/ui/locale/SettingsContext';
import { PageNotice } from '@/app/screen/PageNotice';

export function LaunchFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useSettings().i18n;
  return (
    <PageNotice
      hasCat
      title={t('launchFailed.title')}
      body={t('launchFailed.body')}
      action={t('launchFailed.action')}
      onPress={onRetry}
    />
  );
}
