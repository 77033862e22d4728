import { lockToast } from '@/settings/lock/lockToast';
import { savePassword } from '@/settings/lock/secrets/pin';
import { useSettings } from '@/ui/locale/SettingsContext';

/** Stores a new PIN, tells what became of it, and leaves once it holds. */
export function useChangePin(leave: () => void, onRefused?: () => void) {
  const { t } = useSettings().i18n;
  return async (pin: string) => {
    if (!(await savePassword(pin))) {
      lockToast.error(t('notStored'));
      return onRefused?.();
    }
    leave();
    lockToast.success(t('passwordReset.updatedToastMsg'));
  };
}
