import { useNavigation } from '@react-navigation/native';
import { SettingsGroup } from '@/ui/settings/SettingsGroup';
import { SettingsRow } from '@/ui/settings/SettingsRow';
import { forgetVillage } from '@/village/store/villageState';

/** The village as somebody finds it who comes from elsewhere, or for the first time. */
export default function Village() {
  const navigation = useNavigation();
  const open = () => {
    const params = { openVillage: Date.now(), villageEntry: 'dev' };
    navigation.navigate('Home', { screen: 'NolloRoom', params, pop: true });
  };
  return (
    <SettingsGroup>
      <SettingsRow
        label="Open the village"
        helper="HANA-0001, SAMI-0002, THEO-0003, EMMA-0004 and NICO-0005 live there already"
        accessory="chevron"
        onPress={open}
        testID="dev-village-open"
      />
      <SettingsRow label="Forget who lives there" onPress={forgetVillage} testID="dev-village-forget" />
    </SettingsGroup>
  );
}
