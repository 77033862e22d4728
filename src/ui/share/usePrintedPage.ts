import { useStore } from '@/app/runtime/useStore';
import { printProgress } from '@/data/print/printProgress';
import { useSettings } from '@/ui/locale/SettingsContext';

/** “Page 12 of 180” while a PDF file of several pages is being made. */
export function usePrintedPage(): string | null {
  const { t } = useSettings().i18n;
  const progress = useStore(printProgress);
  return progress && progress.total > 1 ? t('recap.pdf.screen.pageOf', progress) : null;
}
