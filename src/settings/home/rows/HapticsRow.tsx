import { setHapticsEnabled, useHapticsEnabled } from '@/settings/haptics/haptics';
import { useSettings } from '@/ui/locale/SettingsContext';
import { SwitchRow } from './SwitchRow';

export function HapticsRow() {
  const { t } = useSettings().i18n;
  return (
    <SwitchRow
      icon="haptics"
      label={t('settingsPage.haptics')}
      isOn={useHapticsEnabled()}
      onChange={(isOn) => void setHapticsEnabled(isOn)}
      testID="switch-haptics"
    />
  );
}
