import { useNavigation } from '@react-navigation/native';
import { SettingsGroup } from '@/ui/settings/SettingsGroup';
import { SettingsRow } from '@/ui/settings/SettingsRow';
import { DevFrame } from './DevFrame';
import { DEV_PAGES } from './devPages';

export function DevTools() {
  const navigation = useNavigation();
  return (
    <DevFrame title="Developers’ pages">
      <SettingsGroup>
        {Object.keys(DEV_PAGES).map((title) => (
          <SettingsRow
            key={title}
            label={title}
            accessory="chevron"
            onPress={() => navigation.navigate('DevPage', { title })}
          />
        ))}
      </SettingsGroup>
    </DevFrame>
  );
}
