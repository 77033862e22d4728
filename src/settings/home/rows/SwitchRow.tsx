import { SettingsRow, type SettingsRowProps } from '@/ui/settings/SettingsRow';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';

export function SwitchRow(
  props: Pick<SettingsRowProps, 'icon' | 'label' | 'helper'> & {
    isOn: boolean;
    onChange: (isOn: boolean) => void;
    testID: string;
  },
) {
  const { isOn, onChange, testID, ...row } = props;
  return (
    <SettingsRow
      {...row}
      accessory={
        <SettingsSwitch
          value={isOn}
          onValueChange={onChange}
          accessibilityLabel={row.label}
          testID={testID}
        />
      }
    />
  );
}
