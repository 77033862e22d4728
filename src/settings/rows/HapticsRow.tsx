import { setHapticsEnabled, useHapticsEnabled } from '@/ui/haptics';
import { useSettings } from '@/ui/locale/SettingsContext';
import { SwitchRow } from '@/ui/settings/SwitchRow';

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
