import { useSettings } from '@/ui/locale/SettingsContext';
import { TEXT_SIZE_LABEL_KEY, useTextSize } from '@/ui/text/entryFonts/textSize';
import { PageRow } from './PageRow';

export function TextSizeRow() {
  const { t } = useSettings().i18n;
  const size = useTextSize().value;
  return (
    <PageRow
      page="SettingsTextSize"
      icon="textSize"
      label={t('settingsPage.textSize')}
      value={t(TEXT_SIZE_LABEL_KEY[size])}
      testID="row-text-size"
    />
  );
}
