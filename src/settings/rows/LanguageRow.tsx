import { AVAILABLE_LOCALE } from '@/ui/locale/language/languages';
import { useSettings } from '@/ui/locale/SettingsContext';
import { PageRow } from './PageRow';

export function LanguageRow() {
  const { t, locale } = useSettings().i18n;
  return (
    <PageRow
      page="SettingsLanguage"
      icon="language"
      label={t('settingsPage.language')}
      value={AVAILABLE_LOCALE.find(({ value }) => value === locale)?.label}
      testID="row-language"
    />
  );
}
