import { useSettings } from '@/ui/locale/SettingsContext';
import { PageNotice } from '../PageNotice';

/** Shown after an error that no screen has handled. */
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
