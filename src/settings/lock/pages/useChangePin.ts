import { lockToast } from '@/settings/lock/lockToast';
import { savePassword } from '@/settings/lock/secrets/pin';
import { useSettings } from '@/ui/locale/SettingsContext';

/** Stores a new PIN, tells what became of it, and leaves once it holds. */
export function useChangePin(leave: () => void) {
  const { t } = useSettings().i18n;
  return async (pin: string) => {
    if (!(await savePassword(pin))) return lockToast.error(t('notStored'));
    leave();
    lockToast.success(t('passwordReset.updatedToastMsg'));
  };
}
