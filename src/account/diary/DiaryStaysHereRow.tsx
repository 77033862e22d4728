import { useSettings } from '@/ui/locale/SettingsContext';
import { SettingsRow } from '@/ui/settings/SettingsRow';
import { addDiaryOnRequest } from './addDiaryOnRequest';

/** Lets users add their diary to the account after they have declined to. */
export function DiaryStaysHereRow() {
  const { i18n } = useSettings();
  return (
    <SettingsRow
      icon="journalLock"
      label={i18n.t('syncAccount.staysHere')}
      helper={i18n.t('syncAccount.addToAccount')}
      accessory="chevron"
      onPress={() => void addDiaryOnRequest(i18n)}
      testID="diary-stays-here"
    />
  );
}
