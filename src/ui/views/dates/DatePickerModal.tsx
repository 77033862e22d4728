import DatePicker from 'react-native-date-picker';
import { useSettings } from '@/ui/locale/SettingsContext';
import { useTheme } from '@/ui/theme/ThemeContext';
import type { DatePickerModalProps } from './DatePickerModalProps';

/** The phone's own picker, in the language and colours of the app instead of the phone's. */
export function DatePickerModal(props: DatePickerModalProps) {
  const { colorTheme } = useTheme();
  const { t, locale } = useSettings().i18n;
  return (
    <DatePicker
      modal
      {...props}
      theme={props.theme ?? colorTheme}
      locale={props.locale ?? locale}
      title={props.title ?? null}
      confirmText={props.confirmText ?? t('confirm')}
      cancelText={props.cancelText ?? t('cancel')}
    />
  );
}
