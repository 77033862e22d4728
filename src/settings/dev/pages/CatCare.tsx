import { useNavigation } from '@react-navigation/native';
import { requestCareBond } from '@/app/runtime/qa/careBondRequest';
import { SettingsGroup } from '@/ui/settings/SettingsGroup';
import { SettingsRow } from '@/ui/settings/SettingsRow';

/** What the cat is asked for waits until the user is close to it. */
export default function CatCare() {
  const navigation = useNavigation();
  const showBond = () => {
    requestCareBond();
    navigation.navigate('Home', { screen: 'NolloRoom', pop: true });
  };
  return (
    <SettingsGroup>
      <SettingsRow
        label="The card of all days together"
        helper="Tap the cat in its room twice, and it opens"
        accessory="chevron"
        onPress={showBond}
        testID="dev-care-bond"
      />
    </SettingsGroup>
  );
}
