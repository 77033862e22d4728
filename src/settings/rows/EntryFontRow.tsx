import { useSettings } from '@/ui/locale/SettingsContext';
import { useEntryFont } from '@/ui/text/entryFonts/entryFont';
import { useEntryFontLabel } from '@/ui/text/entryFonts/useEntryFontLabel';
import { PageRow } from './PageRow';

export function EntryFontRow() {
  const { t } = useSettings().i18n;
  const labelOf = useEntryFontLabel();
  return (
    <PageRow
      page="SettingsEntryFont"
      icon="entryFont"
      label={t('settingsPage.entryFont')}
      value={labelOf(useEntryFont().value)}
      testID="row-entry-font"
    />
  );
}
