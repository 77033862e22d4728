import type { ScreenProps } from '@/app/navigation/routes';
import { ChoosePin } from '@/settings/lock/pin/ChoosePin';
import { useSettings } from '@/ui/locale/SettingsContext';
import { useChangePin } from './useChangePin';

/** Takes a new PIN from whoever has answered the security question. */
export function NewPassword({ route, navigation }: ScreenProps<'NewPassword'>) {
  const { t } = useSettings().i18n;
  const change = useChangePin(() => navigation.popTo(route.params.routeFrom));
  return (
    <ChoosePin
      isCentred
      title={t('passwordReset.resetDescription')}
      subtitle={t('passwordReset.resetSubText')}
      onChosen={(pin) => void change(pin)}
      onBack={navigation.goBack}
    />
  );
}
