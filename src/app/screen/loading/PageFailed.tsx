import { useSettings } from '@/ui/locale/SettingsContext';
import { PageNotice } from '../PageNotice';

/** After a fault that no screen could contain. */
export function PageFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useSettings().i18n;
  return (
    <PageNotice
      hasCat
      title={t('pageFailed.title')}
      body={t('pageFailed.body')}
      action={t('pageFailed.action')}
      onPress={onRetry}
    />
  );
}
